import { feature, screen } from '@/data/navigation/feature'
import type { BookingFormParams, KpbFormParams, KpbListParams, LimitFormParams, ScheduleParams } from './params'

export const bookingFeature = feature(() => import('./screens'), {
  SelectedRegularSvc: screen({ internal: true }),
  SelectedOtherSvc: screen({ internal: true }),
  BookingRecommendationLanding: screen(),
  BookingScheduleDate: screen<ScheduleParams>(),
  BookingAddLimitForm: screen<LimitFormParams>({ internal: true }),
  BookingMileage: screen(),
  BookingForm: screen<BookingFormParams>(),
  ServiceType: screen(),
  BookingConfirmation: screen(),
  BookingDpConfirmation: screen({ internal: true }),
  BookingSuccess: screen({ internal: true }),
  HomeServiceMap: screen({ internal: true }),
  KpbForm: screen<KpbFormParams>(),
  KpbCamera: screen({ internal: true }),
  KpbCameraPreview: screen({ internal: true }),
  KpbUploadPreview: screen({ internal: true }),
  KpbConfirmation: screen({ internal: true }),
  HaveVoucher: screen({ isNews: true }),
  KpbList: screen<KpbListParams>({ ownParams: ['motor'] }),
  ChangeKpb: screen<KpbListParams>({ internal: true }),
  KpbCheckContainer: screen(),
  KpbLanding: screen({ isNews: true }),
  KpbHistory: screen({ internal: true }),
})
