import type { DailyCheckInData, DailyCheckInReward } from '../records/checkIn'
import type { ChallengeKey, GameProfile, TriviaAnswerResult, TriviaQuestion } from '../records/game'
import type { DailyChallengeData } from '../store/dailyChallenge'
import { get, post } from './define'

type DailyLogin = { daily_login_id: number | string }
type TriviaAnswer = { trivia_question_id: number; trivia_answer_id: number }

export const gamesEndpoints = {
  checkKiravaToPlayZiruz: post(),
  convertPoint: post(),
  /** The page of the day's game, as `url` beside the envelope. */
  gameUrl: get(),
  getDailyChallenge: get<DailyChallengeData>(),
  /** Nothing while no programme runs for the person. */
  getDailyCheckInData: get<DailyCheckInData | null>(),
  /** With "?type=dc" the questions of today's challenge. */
  getFreeplayTriviaQuestions: get<TriviaQuestion[]>(),
  getGloConfig: get(),
  getOnlineSurvey: get(),
  getPersonality: get(),
  getProfileGame: get<{ data: GameProfile }>(),
  getSurveyQuestion: get(),
  getZiruzDetail: get(),
  getTriviaQuestions: get<TriviaQuestion[]>(),
  getWrappedJourney: get(),
  hasPlayed: post<null, ChallengeKey>(),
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
  setReminder: post<null, { is_daily_challenge_reminder: 0 | 1 }>(),
  startSurvey: post(),
  /** Answers a `ChallengeReward` beside the envelope. */
  submitDailyChallenge: post<null, ChallengeKey>(),
  submitFreeplayTriviaAnswer: post<TriviaAnswerResult, TriviaAnswer>(),
  submitTriviaAnswer: post<TriviaAnswerResult, TriviaAnswer>(),
}
