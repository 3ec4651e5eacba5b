export { OrderSuccess } from '../orders/OrderSuccess'
export { OrderSuccessConfirmation } from '../orders/OrderSuccessConfirmation'
export { OrderSuccessDetail } from '../orders/OrderSuccessDetail'
export { OrderSuccessQuestion } from '../orders/OrderSuccessQuestion'
