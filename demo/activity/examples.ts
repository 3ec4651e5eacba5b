import { BOOKING, type Examples } from '../server/asking'

export const activityExamples: Examples = {
  bookingAcceptTnC: () => ({ booking_number: BOOKING() }),
}
