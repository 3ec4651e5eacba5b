import { feature, screen } from '@/data/navigation/feature'
import type { PersonalityBadge } from '@/data/records/quiz'

export const gamesFeature = feature(() => import('./screens'), {
  DailyCheckInLanding: screen(),
  OnlineSurveyLanding: screen(),
  DailyChallengeScreen: screen(),
  DailyChallengeDetailRef: screen(),
  DailyChallengeSuccess: screen(),
  DailyChallengeFail: screen(),
  GameLanding: screen(),
  GameSeruLanding: screen(),
  GameWebView: screen({ internal: true }),
  ExternalWebView: screen({ internal: true }),
  ConvertPointLanding: screen(),
  GameConvertPoint: screen(),
  ConvertPointForm: screen(),
  PromoQuestLanding: screen(),
  PromoQuestDetail: screen(),
  PersonalityQuizLanding: screen<{ personalityQuizQuestion?: unknown } | undefined>(),
  ResultQuiz: screen<{ badge?: PersonalityBadge } | undefined>(),
  SurveyLanding: screen(),
  SurveyQuestion: screen(),
  OnlineSurveyWebview: screen({ internal: true }),
  SuccessOnlineSurvey: screen(),
  ZiruzDetail: screen(),
  ZiruzSubmissionSuccess: screen(),
  WrappedJourneyLanding: screen(),
})
