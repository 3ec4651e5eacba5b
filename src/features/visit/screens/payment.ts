export { BookingLoadingContainer as BookingLoading } from './BookingLoadingContainer'
export { BookingPaymentConfirmedContainer as BookingPaymentSuccessConfirmation } from './BookingPaymentConfirmedContainer'
export { BookingQrContainer as BookingDp, BookingQrContainer as BookingPayment } from './BookingQrContainer'
export {
  BookingSelectPaymentContainer as BookingDpSelectPayment,
  BookingSelectPaymentContainer as BookingSelectPayment,
} from './BookingSelectPaymentContainer'
