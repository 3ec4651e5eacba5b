import { orderListHandlers } from './orders'
import { paymentHandlers } from './payments'
import { serviceListHandlers } from './services'

export const activityHandlers = {
  ...orderListHandlers,
  ...serviceListHandlers,
  ...paymentHandlers,
}
