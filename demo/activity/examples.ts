import { BOOKING, examples } from '../server/asking'

examples({
  bookingAcceptTnC: () => ({ booking_number: BOOKING() }),
})
