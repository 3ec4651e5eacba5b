import type {
  BookingEstimate,
  BookingLoad,
  BookingProcess,
  BookingRecord,
  BookingSchedule,
  CheckInRecord,
  EmergencyRecord,
  HomeService,
  KpbClaimForm,
  KpbCoupon,
  LocationType,
  ServiceItem,
} from '@/data/records/booking'
import type { TorveRecord } from '@/data/records/finder'
import type { MotorRecord } from '@/data/records/motor'
import type { ContractServicePackage } from '@/data/records/packages'
import type { VoucherRecord } from '@/data/records/voucher'
import { slice } from './define'

export const TYPE = { SET_BOOKING: 'SET_BOOKING', RESET_BOOKING: 'RESET_BOOKING' } as const

/** What is chosen anew for a service at the workshop and for one at home. */
export interface BookingDraft {
  torveSelected: TorveRecord | null
  schedule: BookingSchedule | null
  category: string | null
  /** The chosen regular services, then the other ones. */
  categorySelected: ServiceItem[] | null
  regularServiceSelected?: ServiceItem[] | null
  otherServiceSelected?: ServiceItem[] | null
  contractSvcPackageSelected?: ContractServicePackage | null
  homeService: HomeService | null
}

/** What the person chooses for a booking that doesn't exist yet. */
interface BookingInProgress extends BookingDraft {
  motorSelected: MotorRecord | null
  /** What was chosen for the kind of place that is not the chosen one now. */
  otherDraft?: BookingDraft
  mileage: number | string
  /** The free-service coupon that applies. */
  kpbSelected?: KpbCoupon | null
  issue?: string
  isBookingVUR?: boolean
  confirmation?: BookingEstimate | null
  /** The entry that was made in the phone's calendar before the booking existed. */
  calendarEventID?: number | string | null
  voucherSelected?: VoucherRecord | null
}

/** What the pages of an existing booking add to its record. */
interface BookingFollowUp {
  TYPE?: BookingLoad
  /** The record has been loaded. */
  INIT?: boolean
  isBookingRegular?: boolean
  isBookingEmergency?: boolean
  isHomeService?: boolean
  isReschedule?: boolean
  bookingDetailProcess?: BookingProcess | null
  paymentType?: string
  checkIn?: CheckInRecord | null
  /** The part whose label is scanned next, and its number. */
  nextSparepart?: string | null
  nextScanNumber?: number
  motorDetail?: MotorRecord | null
  kpbForm?: KpbClaimForm | null
}

/**
 * The service booking that all its pages work on: the one being made, or an existing one. Whoever opens a page for
 * another booking resets the slice first.
 */
export interface BookingState
  extends BookingInProgress,
    BookingFollowUp,
    Omit<BookingRecord, 'bookingType'>,
    EmergencyRecord {
  /** A record while the booking is being made, a text once it was loaded: `bookingTypeValue` reads both. */
  bookingType: Partial<LocationType> | string
}

export const initialBooking: BookingState = {
  categorySelected: null,
  motorSelected: null,
  torveSelected: null,
  mileage: 0,
  bookingType: { id: 'workshop', name: 'Bengkel', value: 'bengkel', code: 0 },
  schedule: { time: null, date: null },
  category: null,
  homeService: null,
}

export const bookingReducer = slice<BookingState>(initialBooking, {
  [TYPE.SET_BOOKING]: (state, { options }) => ({ ...state, ...options }),
  [TYPE.RESET_BOOKING]: () => ({ ...initialBooking }),
})
