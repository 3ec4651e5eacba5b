import { bookingVoucherHandlers, detailHandlers } from './visitDetail'
import { emergencyDetailHandlers } from './visitEmergency'
import { paymentHandlers } from './visitPayment'
import { ratingHandlers } from './visitRating'
import { requestHandlers } from './visitRequests'

export const visitHandlers = {
  ...detailHandlers,
  ...bookingVoucherHandlers,
  ...requestHandlers,
  ...emergencyDetailHandlers,
  ...paymentHandlers,
  ...ratingHandlers,
}
