import type { DailyCheckInData, DailyCheckInReward } from '../records/checkIn'
import { get, post } from './define'

type DailyLogin = { daily_login_id: number | string }

export const gamesEndpoints = {
  checkKiravaToPlayZiruz: post(),
  convertPoint: post(),
  gameUrl: get(),
  getDailyChallenge: get(),
  /** Nothing while no programme runs for the person. */
  getDailyCheckInData: get<DailyCheckInData | null>(),
  getFreeplayTriviaQuestions: get(),
  getGloConfig: get(),
  getOnlineSurvey: get(),
  getPersonality: get(),
  getProfileGame: get(),
  getSurveyQuestion: get(),
  getZiruzDetail: get(),
  getTriviaQuestions: get(),
  getWrappedJourney: get(),
  hasPlayed: post(),
  postPersonalitySave: post(),
  promoQuestClaimReward: post(),
  promoQuestDetail: get(),
  promoQuestListActive: get(),
  promoQuestListComplete: get(),
  redeemKiravaZiruz: post(),
  saveOnlineSurveyAnswer: post(),
  saveSurveyAnswer: post(),
  /** The answer's `title` and `msg` are shown. */
  setDailyCheckIn: post<DailyCheckInReward, DailyLogin>(),
  /** Turns the reminder the other way. */
  setDailyCheckInRemider: post<null, DailyLogin>(),
  setReminder: post(),
  startSurvey: post(),
  submitDailyChallenge: post(),
  submitFreeplayTriviaAnswer: post(),
  submitTriviaAnswer: post(),
}
