import type { DashboardTrackingOrder } from '../records/motor'
import { get, post } from './define'

export const recordsEndpoints = {
  checkOilClaim: post(),
  /** One order, or a list of them. */
  getDashboardTrackingOrder: get<DashboardTrackingOrder[] | DashboardTrackingOrder | null>(),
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
