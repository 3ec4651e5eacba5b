import type { TradeInProduct, TradeInRecord } from '@/data/records/tradein'

type Id = number | string

export type OfferParams =
  | {
      /** The motorcycle order. */
      id?: Id
      dataTradeIn?: TradeInRecord
      dataProduct?: TradeInProduct
    }
  | undefined

export type CancelOfferParams = { id?: Id; dataProduct?: TradeInProduct } | undefined

export type RidingTestDetailParams = { id?: Id } | undefined

/** What the backend answered to the booking. */
export type RidingTestSuccessParams = { ridingTestData?: unknown } | undefined

/** A test ride at a dealer's event names it. */
export type RidingTestConfirmationParams = { eventId?: Id } | undefined
