import type { PickedPicture } from '@/device/storage/files'
import type { Amount } from '@/helpers/numbers'
import type { Reply } from './reply'

type Id = number | string

/** An old motorcycle on its way to the dealer. Grade and prices are the backend's. */
export interface TradeInRecord {
  id: Id
  trade_in_number?: string
  /** The motorcycle order it belongs to. */
  motorcycle_transaction_id?: Id | null
  grade?: string
  motor_name?: string
  url_image?: string
  year?: Amount
  mileage?: Amount
  min_price?: Amount
  max_price?: Amount
  /** The estimated range may be shown. */
  is_minmax?: boolean
  /** What the new motorcycle costs on top. */
  additional_min_price?: Amount
  additional_max_price?: Amount
  /** 1: done. */
  status?: number
  status_name?: string
  reason?: string
  /** The dealer's offer; nothing or 0 while there is none. */
  final_price?: Amount
  /** "1": the dealer's second and last offer. */
  is_final_offer?: string | number
}

/** The new motorcycle that goes with a trade-in. */
export interface TradeInProduct {
  name?: string
  color?: string
  image?: string
  [field: string]: unknown
}

/** The saved trade-in as `userFlow.txTradeIn` carries it from screen to screen. */
export interface TradeInTransaction {
  tradein?: TradeInRecord
  product?: TradeInProduct | null
}

/** A yes-or-no question about an old motorcycle. */
export interface SelfAssessmentQuestion {
  id: Id
  question: string
}

export interface SelfAssessmentItem extends SelfAssessmentQuestion {
  index: number
  /** Null until it is answered. */
  value: boolean | null
}

export interface SelfAssessmentAnswer {
  id: Id
  answer: boolean
}

/** The old motorcycle as its owner describes it. */
export interface OldMotorData {
  assemblyYear: string
  series: string
  seriesName: string
  type: string
  typeName: string
  typeDigitCode: string
  /** The last day of its registration paper: "YYYY-MM-DD". */
  stnkExpire: string
  kilometer: string
  vehicleNumber: string
}

/** A trade-in that is still being filled in. */
export interface PendingTradeIn {
  oldMotorData?: OldMotorData
  inspectFormSparepart?: SelfAssessmentItem[]
  inspectFormDocument?: SelfAssessmentItem[]
  /** The last photo taken; it counts once it is uploaded. */
  camera?: PickedPicture
  /** `data` is the uploaded photo's address. */
  upload?: Reply<string>
}

export interface TradeInSaveRequest {
  motorcycle_type_id: number
  year: number
  mileage: number
  stnk_exp_date?: string
  vehicle_number?: string
  motorcycle_photo_url: string | null
  regional_id: number
  city_id: number
  motorcycle_transaction_id: Id | null
  self_assestment_sparepart: SelfAssessmentAnswer[]
  self_assestment_document: SelfAssessmentAnswer[]
  /** The new motorcycle, where it was chosen first. */
  varian_id?: Id
  color_id?: Id
  product_color?: object
  qty?: number
  version?: 2
}

/** Why the old motorcycle isn't sold, and whether the new one is bought all the same. */
export type TradeInCancelReason = `${'price_disagree' | 'sell_another_place'}_${'cancel' | 'continue'}`
