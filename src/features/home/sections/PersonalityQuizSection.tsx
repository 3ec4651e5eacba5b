/** Leads to the personality quiz. */
export const PersonalityQuizSection = () => null
