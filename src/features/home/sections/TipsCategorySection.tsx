/** Leads to the tips. */
export const TipsCategorySection = () => null
