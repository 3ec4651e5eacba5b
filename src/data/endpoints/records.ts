import type { OilClaimRequest, OilClaimResult, OilScanRecord, OilScanRequest } from '../records/labels'
import type { DashboardTrackingOrder } from '../records/motor'
import type { MotorPurchase, MotorServiceHistory } from '../records/orders'
import { get, post } from './define'

export const recordsEndpoints = {
  checkOilClaim: post<OilClaimResult, OilClaimRequest>(),
  checkOilScan: post<OilScanRecord, OilScanRequest>(),
  /** One order, or a list of them. */
  getDashboardTrackingOrder: get<DashboardTrackingOrder[] | DashboardTrackingOrder | null>(),
  /** The two lists of `TransferMotorLists` stand beside `data`. */
  getTransferMotor: get<null>(),
  postCheckRegisteredmotor: post(),
  postMotorServiceHistory: post<MotorServiceHistory | null, { engine_number: string }>(),
  postTrackingDocument: post(),
  postTrackingIndent: post(),
  /** By "spknumber" or "phonenumber". */
  postTrackingMotorOffline: post<MotorPurchase[], { type: string; parameter: unknown }>(),
  postTrackingMotorOnline: post(),
  transferMotorSubmit: post<null, { engine_number: string; stnk_photo: string }>(),
  transferProcess: post<null, { id: number; status: 'approve' | 'reject' }>(),
}
