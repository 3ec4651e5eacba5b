import type { MbbvPassenger, RelaxCategory } from '@/data/records/homecoming'

/** What the landing page knows of the current order; whoever has one can't register again. */
export type HomecomingFlags = { hasPendingTrx?: boolean; hasPaidTrx?: boolean } | undefined

/** What the passenger form fills in, with choices by their names. */
export interface PassengerValues {
  name: string
  address: string
  phone_number: string
  birthplace: string
  birthdate: string
  gender: string
  occupation: string
  ktp_number: string
  sim_number: string
  sim_period: string
  email: string
}

/** A passenger as the phone keeps one, with the photo of the card. */
export type PassengerRecord = MbbvPassenger & { ktp_image_uri?: string }

export type PassengerFormParams = {
  pageTitle?: string
  passengerIndex?: 1 | 2
  isEditMode?: boolean
  /** Passenger 2 has no identity card. */
  isChild?: boolean
  ktpImageUri?: string
  /** A registered passenger, or what could be read on the card. */
  formData?: Partial<PassengerValues> & MbbvPassenger
  /** Takes what was typed as the form closes. */
  entered?: Map<string, PassengerValues>
  /** Resolves once the passenger is registered, or once somebody has been told why not. */
  onSubmitForm?: (passenger: PassengerRecord) => Promise<unknown>
}

export type OrderParams =
  | {
      /** A motorcycle was added on the way: the choice goes on. */
      retryAddMotor?: number
      /** What is typed of the passengers; the list of trips holds it, for another choice there. */
      entered?: Map<string, PassengerValues>
    }
  | undefined

/** Given, the page asks for an acceptance and reports it. */
export type TermsParams = { onPressCallback?: (isAccepted: boolean) => void } | undefined

/** Without an id, the current order is meant. */
export type OrderIdParams = { id?: number | string | null; isFromQuickActions?: boolean } | undefined

export type QrisParams =
  | {
      id?: number | string | null
      /** "fail": a payment was refused. */
      type?: string
    }
  | undefined

export type SelectPaymentParams =
  | {
      id?: number | string | null
      /** It can't be paid any more, only be looked at. */
      expired?: boolean
    }
  | undefined

/** Of the order, and of a voucher that came with it. */
export type PaymentSuccessParams = { id?: number | string; customer_inventory_id?: number | string } | undefined

export type RelaxDetailParams = { detailPostsCategory?: RelaxCategory } | undefined
export type RelaxFindParams = { detailPostsCategoryData?: RelaxCategory & { type?: string } } | undefined
