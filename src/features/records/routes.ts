import { feature, screen } from '@/data/navigation/feature'
import type {
  DeliveryMapParams,
  FoundOrderParams,
  TrackedOrderParams,
  TrackedOrdersParams,
  TrackingSearchParams,
  TransferRequestParams,
} from './params'

export const recordsFeature = feature(() => import('./screens'), {
  TrackingHotlineOrder: screen<TrackingSearchParams>(),
  TrackingOffline: screen<FoundOrderParams>({ internal: true }),
  TrackingMotorDetailOnline: screen<TrackedOrderParams>(),
  TrackingMotorDetailOffline: screen<TrackedOrdersParams>({ internal: true }),
  TrackingMotorMap: screen<DeliveryMapParams>({ internal: true }),
  MotorServiceHistoryDetail: screen(),
  InvoiceWebView: screen({ internal: true }),
  TransferMotor: screen(),
  TransferMotorUpload: screen<TransferRequestParams>({ internal: true }),
  StnkCamera: screen(),
  TransferCanceled: screen({ isNews: true }),
  TransferUploadSuccess: screen({ isNews: true }),
  InfoTransferMotor: screen(),
  OilLanding: screen(),
  CameraOil: screen(),
  OilDetail: screen(),
  OilGotPoint: screen(),
  QrFailed: screen(),
  QrScanMaximum: screen(),
  QrScanSuccess: screen(),
  QrTimeout: screen(),
  OilWebView: screen({ internal: true }),
})
