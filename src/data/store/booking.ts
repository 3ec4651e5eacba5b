import type { BookingEstimate, BookingSchedule, HomeService, LocationType, ServiceItem } from '@/data/records/booking'
import type { KpbClaimForm, KpbCoupon } from '@/data/records/coupon'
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
  /** The visit for which the vouchers on the last page were chosen. */
  vouchersFor?: string
  /** The one that was added to them by itself: whoever takes it off doesn't get it again. */
  offeredVoucher?: number | string
}

/** The service booking that is being made, and what is done at the workshop for one that exists. */
export interface BookingState extends BookingInProgress {
  bookingType: Partial<LocationType>
  /** The free service that is being redeemed. */
  kpbForm?: KpbClaimForm | null
  /** The part whose label is scanned next, and its number. */
  nextSparepart?: string | null
  nextScanNumber?: number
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
  [TYPE.SET_BOOKING]: (state, { options }: { options: Partial<BookingState> }) => ({ ...state, ...options }),
  [TYPE.RESET_BOOKING]: () => ({ ...initialBooking }),
})
