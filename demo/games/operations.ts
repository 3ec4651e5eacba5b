import type { gamesEndpoints } from '@/data/endpoints/games'
import { handlers } from '../server/define'
import { challengeHandlers } from './challenge'
import { checkInHandlers } from './checkIn'
import { conversionHandlers } from './conversion'
import { journeyHandlers } from './journey'
import { onlineSurveyHandlers } from './onlineSurveys'
import { questHandlers } from './quests'
import { quizHandlers } from './quiz'
import { scoreHandlers } from './score'
import { surveyHandlers } from './surveys'
import { triviaHandlers } from './trivia'
import { webGameHandlers } from './webGames'
import './pages'

export const gamesHandlers = handlers<typeof gamesEndpoints>()({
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
