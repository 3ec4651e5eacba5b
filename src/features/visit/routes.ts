import { feature, screen } from '@/data/navigation/feature'
import type {
  CancelParams,
  CheckInParams,
  CodeParams,
  DetailParams,
  FinishParams,
  PaymentParams,
  PaymentSuccessParams,
  RatingRouteParams,
  RatingSuccessParams,
  ScanParams,
  ScheduleConfirmationParams,
  SurveyParams,
  VisitParams,
  WarrantyParams,
} from './params'

const payment = { ownParams: ['payment'] }
const choice = { ownParams: ['pin', 'point'] }
const rating = { ownParams: ['data'] }

export const visitFeature = feature(() => import('./screens'), {
  BookingScanQrConfirmation: screen<ScanParams>(),
  BookingPayment: screen<CodeParams>(payment),
  BookingDp: screen<CodeParams>(payment),
  BookingScheduleConfirmation: screen<ScheduleConfirmationParams>(),
  BookingCheckin: screen<CheckInParams>({ ownParams: ['coupon'] }),
  SuccessCancelService: screen(),
  RatingSuccess: screen<RatingSuccessParams>({ internal: true }),
  RatingAddPoint: screen<RatingSuccessParams>({ internal: true }),
  RatingSurvey: screen<SurveyParams>(),
  RatingLanding: screen<RatingRouteParams>(),
  RatingAction: screen<RatingRouteParams>(rating),
  BookingPaymentSuccess: screen<RatingRouteParams>(rating),
  BookingPaymentSuccessAndRating: screen<RatingRouteParams>(rating),
  BookingDetail: screen<DetailParams>(),
  BookingFinish: screen<FinishParams>(),
  BookingFinishDetail: screen<VisitParams>(),
  WarrantyDetail: screen<WarrantyParams>({ internal: true }),
  BookingSelectPayment: screen<PaymentParams>(choice),
  BookingDpSelectPayment: screen<PaymentParams>(choice),
  BookingLoading: screen<VisitParams>(),
  BookingPaymentSuccessConfirmation: screen<PaymentSuccessParams>(),
  BookingCancel: screen<CancelParams>(),
  BookingCancelSuccess: screen(),
  BookingCancelConfirmation: screen<CancelParams>(),
})
