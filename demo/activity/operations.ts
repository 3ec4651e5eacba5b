import { orderListHandlers } from './orders'
import { activityPaymentHandlers, installmentHandlers } from './payments'
import { serviceListHandlers } from './services'

export const activityHandlers = {
  ...orderListHandlers,
  ...serviceListHandlers,
  ...activityPaymentHandlers,
  ...installmentHandlers,
}
