import type { PartnerRegistration } from '@/data/records/events'

type Id = number | string

/** Searches and codes send `id`, the app's own lists `eventId`. */
export type EventParams =
  | {
      eventId?: Id
      id?: Id
      /** `id` is a registration. */
      is_registered?: unknown
      tabIndex?: number
      refetch?: number
      externalFormURL?: string
    }
  | undefined

/** What is open at once. `refetch` and `is_registered` come along from a registration. */
export type LandingParams =
  { tabIndex?: number; activeKey?: string; refetch?: number; is_registered?: number } | undefined
export type OrderParams = { orderId?: Id } | undefined
/** 0 "Tiket Aktif" to 3 "Riwayat". */
export type TicketLandingParams = Omit<NonNullable<LandingParams>, 'activeKey'> | undefined

/** Who comes, by place; the event's page holds it, for whoever chooses other tickets there. */
export type CheckoutParams = { entered?: Map<number, EventVisitorEntry> } | undefined

export type TicketOrderParams =
  | {
      eventId?: Id
      /** The order. */
      myEventId?: Id
      /** Invites to the event's test ride. */
      isUpdateEvent?: unknown
    }
  | undefined

/** The order. */
export type QrTicketParams = { myEventId?: Id } | undefined

/** The event on whose page the scanner was opened. */
export interface ScannedEvent {
  event_id?: string
  event_from_dms?: unknown
  user_id?: Id
}

export type ScanEventParams = { postData?: ScannedEvent | null } | undefined

export type ScanCompleteParams =
  | (PartnerRegistration & {
      title?: string
      description?: string | null
      isSuccess?: boolean
      hasVoucher?: boolean
      /** It follows a booked test ride. */
      isEventTestRide?: boolean
      /** For the tickets that open from here. */
      eventParams?: object
      /** Of a partner's registration, as the next. */
      status?: number
      msg?: string
    })
  | undefined

export type ScanCompleteV2Params = { title?: string; description?: string; isSuccess?: unknown } | undefined

export type TestRideTicketParams =
  | {
      /** Of the registration with `is_registered`, else of the event. */
      id?: Id
      is_registered?: Id
      /** Asks again, whatever is held. */
      refetch?: Id
      /** The motorcycles that were chosen just now, as JSON text. */
      selectedItems?: string
    }
  | undefined

export type QrPaymentParams =
  | {
      orderId?: Id
      /** Back leads to the tickets that wait to be paid. */
      resetNavStack?: boolean
    }
  | undefined

/** What the analytics say of the event. */
export type RegistrationParams = { postData?: object } | undefined

export type RegistrationSuccessParams =
  | {
      type?: string
      /** The answer of an older registration, which has a page of its own. */
      res?: unknown
    }
  | undefined

/** One person of a ticket order. */
export interface EventVisitorEntry {
  name?: string
  phone?: string
  email?: string
  ktp?: string
  /** "1990-01-31" */
  dob?: string
  /** Under 17: only name and date of birth are asked for. */
  isChild?: boolean
  visitorId?: Id
  isOrderer?: boolean
  isCompleted?: boolean
}

export interface VisitorFormParams {
  formType: 'orderer' | 'visitor'
  initialData?: EventVisitorEntry
  /** Handed back as it is. */
  visitorIndex?: number
  onSubmitForm?: (visitorIndex: number, entry: EventVisitorEntry) => void
}
