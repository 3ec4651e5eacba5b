import { feature, screen } from '@/data/navigation/feature'

export const recordsFeature = feature(() => import('./screens'), {
  TrackingHotlineOrder: screen(),
  TrackingOffline: screen(),
  TrackingMotorDetailOnline: screen(),
  TrackingMotorDetailOffline: screen(),
  TrackingMotorMap: screen(),
  MotorServiceHistoryDetail: screen(),
  InvoiceWebView: screen(),
  TransferMotor: screen(),
  TransferMotorUpload: screen(),
  StnkCamera: screen(),
  TransferCanceled: screen(),
  TransferUploadSuccess: screen(),
  InfoTransferMotor: screen(),
  OilLanding: screen(),
  CameraOil: screen(),
  OilDetail: screen(),
  OilGotPoint: screen(),
  QrFailed: screen(),
  QrScanMaximum: screen(),
})
