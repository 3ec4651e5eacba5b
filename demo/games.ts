import type { gamesEndpoints } from '@/data/endpoints/games'
import { checkInHandlers } from './checkIn'
import { handlers } from './define'
import { challengeHandlers } from './gamesChallenge'
import { conversionHandlers } from './gamesConversion'
import { journeyHandlers } from './gamesJourney'
import { onlineSurveyHandlers } from './gamesOnlineSurveys'
import { questHandlers } from './gamesQuests'
import { quizHandlers } from './gamesQuiz'
import { scoreHandlers } from './gamesScore'
import { surveyHandlers } from './gamesSurveys'
import { triviaHandlers } from './gamesTrivia'
import { webGameHandlers } from './gamesWeb'
import './gamesPages'

export const gamesHandlers = handlers<typeof gamesEndpoints>({
  ...checkInHandlers,
  ...challengeHandlers,
  ...conversionHandlers,
  ...journeyHandlers,
  ...onlineSurveyHandlers,
  ...questHandlers,
  ...quizHandlers,
  ...scoreHandlers,
  ...surveyHandlers,
  ...triviaHandlers,
  ...webGameHandlers,
})
