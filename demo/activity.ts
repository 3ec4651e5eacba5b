import { orderListHandlers } from './activityOrders'
import { activityPaymentHandlers, installmentHandlers } from './activityPayments'
import { serviceListHandlers } from './activityServices'

export const activityHandlers = {
  ...orderListHandlers,
  ...serviceListHandlers,
  ...activityPaymentHandlers,
  ...installmentHandlers,
}
