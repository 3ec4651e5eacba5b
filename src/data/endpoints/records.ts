import { get, post } from './define'

export const recordsEndpoints = {
  checkOilClaim: post(),
  getDashboardTrackingOrder: get(),
  getTransferMotor: get(),
  postCheckRegisteredmotor: post(),
  postMotorServiceHistory: post(),
  postTrackingDocument: post(),
  postTrackingIndent: post(),
  postTrackingMotorOffline: post(),
  postTrackingMotorOnline: post(),
  transferMotorSubmit: post(),
  transferProcess: post(),
}
