import { blocking } from '@/data/blocking'
import { defaultError } from '@/data/popups'
import { bookingsChanged } from '@/features/booking'

/** Does something about a booking, and says why it can't be done. Either way the workshop may have gone on meanwhile. */
export const attempt = blocking(async (work: () => unknown) => {
  try {
    await work()
  } catch (error) {
    defaultError(error)
  } finally {
    void bookingsChanged()
  }
})
