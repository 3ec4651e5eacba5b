import { feature, screen } from '@/data/navigation/feature'
import type {
  DeliveryMapParams,
  FoundOrderParams,
  TrackedOrderParams,
  TrackedOrdersParams,
  TrackingSearchParams,
  TransferRequestParams,
} from './params'

/** Only the app and the backend's messages say what came of something. */
const outcome = { isNews: true }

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
  TransferCanceled: screen(outcome),
  TransferUploadSuccess: screen(outcome),
  InfoTransferMotor: screen(),
  OilLanding: screen(),
  CameraOil: screen(),
  OilDetail: screen(),
  OilGotPoint: screen(outcome),
  QrFailed: screen(outcome),
  QrScanMaximum: screen(outcome),
  QrScanSuccess: screen(outcome),
  QrTimeout: screen(outcome),
  OilWebView: screen({ internal: true }),
})
