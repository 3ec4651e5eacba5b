import { addExamples, bookingNumber } from '../server/exampleHelpers'

addExamples({
  bookingAcceptTnC: () => ({ booking_number: bookingNumber() }),
})
