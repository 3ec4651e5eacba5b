import type { Amount } from '@/helpers/numbers'
import type { BookingRecord, EmergencyRecord } from './booking'
import type { ServerFlag } from './profile/profile'

type Id = number | string

/** What can be said with a number of stars. */
export interface RatingTag {
  id: Id
  content: string
  /** Part of the rating that exists already. */
  is_selected?: ServerFlag
}

/** One for each star, the first star first. */
export interface RatingLevel {
  /** "Sangat Baik". */
  content: string
  /** Stands above the tags. */
  question?: string
  tag_rating?: RatingTag[]
}

/** What a roadside service cost, once it is over. */
export interface RescueBill {
  visit_price?: Amount
  service_price?: Amount
  sparepart_price?: Amount
  total_price?: Amount
  /** Its survey was answered. */
  isSurvey?: ServerFlag
}

/** What a record that can be rated has for its rating. */
export interface RatingFields {
  rating?: RatingLevel[]
  /** The stars that were given. */
  rating_value?: number
  rating_message?: string | null
  /** The rating that exists already. */
  dataRating?: { id?: Id } | null
  is_rating?: ServerFlag
  /** Absent means that it can be changed. */
  canUpdate?: ServerFlag
  rating_button?: { is_disabled?: ServerFlag } | null
}

/** One question of the survey after a roadside service. */
export interface ServiceSurveyQuestion {
  id: number
  question: string
  answers: {
    id: number
    answer: string
    emergency_service_survey_id?: number
    created_at?: string
    updated_at?: string
  }[]
  position?: number
  created_at?: string
  updated_at?: string
}

/** An order as its closing page and its rating read it. */
export interface OrderRecord extends RatingFields {
  id?: Id
  order_id?: Id
  total_price?: Amount
  /** The dealer that serves it. */
  workshop?: { name?: string; address?: string } | null
}

/** What is rated, with the rating that it has. */
export type RatedRecord = BookingRecord &
  EmergencyRecord &
  Omit<OrderRecord, keyof RatingFields> &
  RatingFields &
  RescueBill
