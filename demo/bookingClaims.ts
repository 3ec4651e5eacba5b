import type { bookingEndpoints } from '@/data/endpoints/booking'
import { bookingRecord } from './bookingRecord'
import { openBookingOf } from './bookingState'
import { handlers, refuse } from './define'
import { ownMotor } from './garage'

export const claimHandlers = handlers<typeof bookingEndpoints>({
  motorIsBooking: ({ user, body }) => {
    const booking = openBookingOf(ownMotor(user, { engine: body.engine_number }))
    if (!booking) throw refuse('Motor ini belum memiliki booking')
    return bookingRecord(booking)
  },
})
