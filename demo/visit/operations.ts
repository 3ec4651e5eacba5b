import { cancellationHandlers } from './cancellation'
import { bookingVoucherHandlers, detailHandlers } from './detail'
import { emergencyDetailHandlers } from './emergency'
import { paymentHandlers } from './payment'
import { ratingHandlers } from './rating'
import { requestHandlers } from './requests'

export const visitHandlers = {
  ...detailHandlers,
  ...cancellationHandlers,
  ...bookingVoucherHandlers,
  ...requestHandlers,
  ...emergencyDetailHandlers,
  ...paymentHandlers,
  ...ratingHandlers,
}
