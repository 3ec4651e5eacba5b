export { BookingCancelContainer as BookingCancel } from './BookingCancel'
export { BookingCancelConfirmation } from './BookingCancelConfirmation'
export {
  CancelSuccessContainer as BookingCancelSuccess,
  CancelSuccessContainer as SuccessCancelService,
} from './BookingCancelSuccess'
export { BookingCheckinContainer as BookingCheckin } from './BookingCheckin'
export { BookingDetailUpdateContainer as BookingDetail } from './BookingDetail'
export { BookingFinishContainer as BookingFinish } from './BookingFinish'
export { BookingFinishDetailContainer as BookingFinishDetail } from './BookingFinishDetail'
export { BookingLoadingContainer as BookingLoading } from './BookingLoading'
export { BookingQrContainer as BookingDp, BookingQrContainer as BookingPayment } from './BookingPayment'
export { BookingPaymentConfirmedContainer as BookingPaymentSuccessConfirmation } from './BookingPaymentSuccessConfirmation'
export { BookingScanQrConfirmation } from './BookingScanQrConfirmation'
export { BookingScheduleConfirmation } from './BookingScheduleConfirmation'
export {
  BookingSelectPaymentContainer as BookingDpSelectPayment,
  BookingSelectPaymentContainer as BookingSelectPayment,
} from './BookingSelectPayment'
export {
  RatingActionContainer as BookingPaymentSuccess,
  RatingActionContainer as BookingPaymentSuccessAndRating,
  RatingActionContainer as RatingAction,
} from './RatingAction'
export { RatingLanding } from './RatingLanding'
export { RatingSuccess as RatingAddPoint, RatingSuccess } from './RatingSuccess'
export { RatingSurvey } from './RatingSurvey'
export { WarrantyDetail } from './WarrantyDetail'
