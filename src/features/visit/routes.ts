import { feature, screen } from '@/data/navigation/feature'
import type { PaymentParams } from './payment/usePayment'

export const visitFeature = feature(() => import('./screens'), {
  BookingScanQrConfirmation: screen(),
  BookingPayment: screen(),
  BookingDp: screen(),
  BookingScheduleConfirmation: screen(),
  BookingCheckin: screen(),
  SuccessCancelService: screen(),
  RatingSuccess: screen(),
  RatingAddPoint: screen(),
  RatingSurvey: screen(),
  RatingLanding: screen(),
  RatingAction: screen(),
  BookingPaymentSuccess: screen(),
  BookingPaymentSuccessAndRating: screen(),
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
