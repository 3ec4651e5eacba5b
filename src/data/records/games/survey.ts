import type { ServerFlag } from '@/data/records/profile/profile'
import type { SurveyQType, SurveyStatus, SurveyTrxType } from '@/helpers/enums'

type Id = number | string

interface SurveyOption {
  answer_id: number
  answer_string?: string
  /** Whoever chooses it writes something, too. */
  is_free_text?: ServerFlag
}

export interface SurveyQuestionRecord {
  question_id: number
  type?: SurveyQType
  question?: string
  answers?: SurveyOption[]
}

/** How far the satisfaction survey of a transaction has come, and the question that is next. */
export interface SurveyState {
  survey_id: number
  question_status: SurveyStatus
  /** Points for the whole survey, as text. */
  point_gained?: string
  /** The last day for answering. */
  exp_date?: string
  question_detail?: SurveyQuestionRecord
}

/** Names the transaction that a survey is about. */
export interface SurveyKey {
  survey_type: SurveyTrxType
  type_id?: Id
}

export interface SurveyAnswer extends SurveyKey {
  survey_id: number
  question_id: number
  answers_id: number[]
  answer_string: string
}

/** A survey whose questions stand on an outside web page. */
export interface OnlineSurvey {
  id?: Id
  title?: string
  survey_url?: string
  end_date?: string
  is_show_reward?: ServerFlag
  /** "1" points, "2" a voucher. */
  reward_type?: string
  point?: number | string
  voucher_id?: number | null
}
