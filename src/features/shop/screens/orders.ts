export { OrderSuccess } from '../orders/OrderSuccess'
export { OrderSuccessDetail } from '../orders/OrderSuccessDetail'
