export { BookingCancel } from './BookingCancel'
export { BookingCancelConfirmation } from './BookingCancelConfirmation'
export {
  BookingCancelSuccess,
  BookingCancelSuccess as SuccessCancelService,
} from './BookingCancelSuccess'
export { BookingCheckin } from './BookingCheckin'
export { BookingDetail } from './BookingDetail'
export { BookingFinish } from './BookingFinish'
export { BookingFinishDetail } from './BookingFinishDetail'
export { BookingLoading } from './BookingLoading'
export { BookingPayment as BookingDp, BookingPayment } from './BookingPayment'
export { BookingPaymentSuccessConfirmation } from './BookingPaymentSuccessConfirmation'
export { BookingScanQrConfirmation } from './BookingScanQrConfirmation'
export { BookingScheduleConfirmation } from './BookingScheduleConfirmation'
export {
  BookingSelectPayment as BookingDpSelectPayment,
  BookingSelectPayment,
} from './BookingSelectPayment'
export {
  RatingAction as BookingPaymentSuccess,
  RatingAction as BookingPaymentSuccessAndRating,
  RatingAction,
} from './RatingAction'
export { RatingLanding } from './RatingLanding'
export { RatingSuccess as RatingAddPoint, RatingSuccess } from './RatingSuccess'
export { RatingSurvey } from './RatingSurvey'
export { WarrantyDetail } from './WarrantyDetail'
