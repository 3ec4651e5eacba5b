import type { BookingState } from '@/data/store/booking'
import { BookingTypeValue } from '@/helpers/enums'

/** What a page about a booking was opened with: by a list, a push message or an inbox entry. */
export type VisitParams =
  | {
      /** The booking's number, or that of a visit or a roadside service. */
      id?: number | string
      type?: string
      bookingType?: string
    }
  | undefined

/** A booking at a workshop or at home, a visit without a booking, or a roadside service: each has its own records. */
export type VisitKind = 'booking' | 'walk-in' | 'emergency'

export interface VisitTarget {
  id: string
  kind: VisitKind
}

const WALK_IN = 'walk-in'
const BOOKED: unknown[] = [BookingTypeValue.WORKSHOP, BookingTypeValue.HOME]

/**
 * For pages that only a workshop's own bookings and visits have. A message that opens them may use `type` for something
 * else: what was paid, or what it is about.
 */
export const atWorkshop = ({ id, type, bookingType }: NonNullable<VisitParams> = {}): VisitParams => ({
  id,
  type: type === WALK_IN || bookingType === WALK_IN ? WALK_IN : BookingTypeValue.WORKSHOP,
})

type Known = Pick<BookingState, 'booking_number' | 'isBookingRegular' | 'bookingType'>

/** The booking that a page is about. What the page was opened with counts before what the slice holds. */
export function visitTarget(params: VisitParams, known: Known): VisitTarget {
  const id = String(params?.id || known.booking_number || '')
  const type = params?.type ?? params?.bookingType
  if (type) return { id, kind: type === WALK_IN ? WALK_IN : BOOKED.includes(type) ? 'booking' : 'emergency' }
  // A number alone is a booking's: whatever names a visit or a roadside service says so.
  if (params?.id && id !== known.booking_number) return { id, kind: 'booking' }
  if (known.bookingType === WALK_IN) return { id, kind: WALK_IN }
  return { id, kind: known.isBookingRegular ? 'booking' : 'emergency' }
}
