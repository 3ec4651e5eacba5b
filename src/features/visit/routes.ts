import { feature, screen } from '@/data/navigation/feature'
import type { PaymentParams } from './payment/usePayment'
import type { RatingRouteParams } from './rules/rating'
import type { CancelParams } from './screens/BookingCancel'
import type { CheckInParams } from './screens/BookingCheckin'
import type { DetailParams } from './screens/BookingDetail'
import type { CodeParams } from './screens/BookingPayment'
import type { ScanParams } from './screens/BookingScanQrConfirmation'
import type { RatingSuccessParams } from './screens/RatingSuccess'
import type { WarrantyParams } from './screens/WarrantyDetail'

const payment = { ownParams: ['payment'] }
const choice = { ownParams: ['pin', 'point'] }
const rating = { ownParams: ['data'] }

export const visitFeature = feature(() => import('./screens'), {
  BookingScanQrConfirmation: screen<ScanParams>(),
  BookingPayment: screen<CodeParams>(payment),
  BookingDp: screen<CodeParams>(payment),
  BookingScheduleConfirmation: screen(),
  BookingCheckin: screen<CheckInParams>({ ownParams: ['coupon'] }),
  SuccessCancelService: screen(),
  RatingSuccess: screen<RatingSuccessParams>({ internal: true }),
  RatingAddPoint: screen<RatingSuccessParams>({ internal: true }),
  RatingSurvey: screen(),
  RatingLanding: screen<RatingRouteParams>(),
  RatingAction: screen<RatingRouteParams>(rating),
  BookingPaymentSuccess: screen<RatingRouteParams>(rating),
  BookingPaymentSuccessAndRating: screen<RatingRouteParams>(rating),
  BookingDetail: screen<DetailParams>(),
  BookingFinish: screen(),
  BookingFinishDetail: screen(),
  WarrantyDetail: screen<WarrantyParams>({ internal: true }),
  BookingSelectPayment: screen<PaymentParams>(choice),
  BookingDpSelectPayment: screen<PaymentParams>(choice),
  BookingLoading: screen(),
  BookingPaymentSuccessConfirmation: screen(),
  BookingCancel: screen<CancelParams>(),
  BookingCancelSuccess: screen(),
  BookingCancelConfirmation: screen<CancelParams>(),
})
