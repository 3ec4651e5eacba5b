import { BookingTypeValue } from '@/helpers/enums'
import type { VisitParams } from '../params'

/** A booking at a workshop or at home, a visit without a booking, or a roadside service: each has its own records. */
export type VisitKind = 'booking' | 'walk-in' | 'emergency'

export interface VisitTarget {
  /** Empty when the page was opened without one. */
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

/** The booking that a page is about. A number alone is a booking's: whatever names anything else says so. */
export function visitTarget({ id = '', type, bookingType }: NonNullable<VisitParams> = {}): VisitTarget {
  const named = type ?? bookingType ?? BookingTypeValue.WORKSHOP
  const kind = named === WALK_IN ? WALK_IN : BOOKED.includes(named) ? 'booking' : 'emergency'
  return { id: String(id), kind }
}
