import { cancellationHandlers } from './cancellation'
import { detailHandlers } from './detail'
import { emergencyDetailHandlers } from './emergency'
import { paymentHandlers } from './payment'
import { ratingHandlers } from './rating'
import { requestHandlers } from './requests'

export const visitHandlers = {
  ...detailHandlers,
  ...cancellationHandlers,
  ...requestHandlers,
  ...emergencyDetailHandlers,
  ...paymentHandlers,
  ...ratingHandlers,
}
