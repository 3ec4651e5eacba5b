import { customNavigate, type Navigator } from '@/data/navigationHelpers'
import type { BookingRecord } from '@/data/records/booking'
import { bookingAction } from '@/data/store/actions'
import { NavType } from '@/helpers/enums'

interface Opening {
  /** The booking's number, or the id of a visit without a booking. */
  id: number | string
  /** "bengkel", "rumah", "walk-in"; anything else is a roadside service. */
  type?: string
  /** What a list knows of it already: shown until the rest has come. */
  record?: BookingRecord
  nextPage?: string
}

/** Opens a page about one booking, with nothing left of the one that was looked at before. */
export async function openBooking(navigation: Navigator, { id, type, record, nextPage = 'BookingDetail' }: Opening) {
  await bookingAction.reset()
  if (record) await bookingAction.set(record)
  customNavigate(navigation, { navType: NavType.ADD, nextPage, nextParams: { id, type } })
}
