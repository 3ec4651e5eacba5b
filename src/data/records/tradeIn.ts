import type { Amount } from '@/helpers/numbers'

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
