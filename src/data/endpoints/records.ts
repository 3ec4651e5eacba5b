import type { DashboardTrackingOrder } from '../records/motor'
import type { MotorPurchase } from '../records/orders'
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
  /** By "spknumber" or "phonenumber". */
  postTrackingMotorOffline: post<MotorPurchase[], { type: string; parameter: unknown }>(),
  postTrackingMotorOnline: post(),
  transferMotorSubmit: post(),
  transferProcess: post(),
}
