import type { SurveyState } from '@/data/records/games/survey'
import type { Reply } from '@/data/records/reply'
import type { SurveyTrxType } from '@/helpers/enums'

/** The transaction that a survey is about. */
interface About {
  trx_id?: number | string | null
}

export type SurveyLandingParams =
  | (About & {
      type?: SurveyTrxType
      /** The survey, when it has been asked for already. */
      paramRes?: Reply<SurveyState>
    })
  | undefined

export type SurveyQuestionParams = (About & { survey_type?: SurveyTrxType; lastQuestion?: SurveyState }) | undefined

export interface OnlineSurveyReward {
  isGetBenefit?: boolean
  /** "1" points, "2" a voucher. */
  rewardType?: string
  pointGained?: number | string
  voucherName?: string
}

export type OnlineSurveyFormParams =
  (OnlineSurveyReward & { url?: string; title?: string; surveyId?: number | string; signature?: string }) | undefined
