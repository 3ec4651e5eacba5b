export { PersonalityQuizLanding } from '../quiz/PersonalityQuizLanding'
export { ResultQuiz } from '../quiz/ResultQuiz'
