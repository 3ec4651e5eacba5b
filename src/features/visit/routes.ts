import { feature, screen } from '@/data/navigation/feature'
import type { PaymentParams } from './payment/usePayment'
import type { RatingRouteParams } from './rules/rating'
import type { RatingSuccessParams } from './screens/RatingSuccess'

export const visitFeature = feature(() => import('./screens'), {
  BookingScanQrConfirmation: screen(),
  BookingPayment: screen(),
  BookingDp: screen(),
  BookingScheduleConfirmation: screen(),
  BookingCheckin: screen(),
  SuccessCancelService: screen(),
  RatingSuccess: screen<RatingSuccessParams>(),
  RatingAddPoint: screen<RatingSuccessParams>(),
  RatingSurvey: screen(),
  RatingLanding: screen<RatingRouteParams>(),
  RatingAction: screen<RatingRouteParams>(),
  BookingPaymentSuccess: screen<RatingRouteParams>(),
  BookingPaymentSuccessAndRating: screen<RatingRouteParams>(),
  BookingDetail: screen(),
  BookingFinish: screen(),
  BookingFinishDetail: screen(),
  WarrantyDetail: screen(),
  BookingSelectPayment: screen<PaymentParams>({ ownParams: ['pin', 'point'] }),
  BookingDpSelectPayment: screen<PaymentParams>({ ownParams: ['pin', 'point'] }),
  BookingLoading: screen(),
  BookingPaymentSuccessConfirmation: screen(),
  BookingCancel: screen(),
  BookingCancelSuccess: screen(),
  BookingCancelConfirmation: screen(),
})
