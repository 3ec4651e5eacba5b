import { blocking } from '@/data/blocking'
import { defaultError } from '@/data/popups'
import { invalidateBookings } from '@/features/booking'

/**
 * Runs a change to a booking, and shows the error if it fails. The bookings are refetched either way, as the workshop
 * may have changed them in the meantime.
 */
export const runBookingChange = blocking(async (work: () => unknown) => {
  try {
    await work()
  } catch (error) {
    defaultError(error)
  } finally {
    void invalidateBookings()
  }
})
