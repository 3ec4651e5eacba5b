import type { ExpiringPoint, PointMovement, TierPointRecord, TierRecord } from '../records/membership'
import type { PinActivity, PinStatus } from '../records/pin'
import { get, post } from './define'

type NewPin = { pin: string; confirm_pin: string }

export const membershipEndpoints = {
  createNewUserPin: post<null, NewPin>(),
  createUserPin: post<null, NewPin>(),
  getActivityPoint: get<{ code: string; point: number }[]>(),
  getCredentialOrvelpay: get<string[]>(),
  getKiravaTierList: get<TierRecord[]>(),
  getPointConvert: get<{ user_converted_points: number; formatted_user_converted_points: string }>(),
  getPointExpired: get<ExpiringPoint[]>(),
  getPointRecommended: get(),
  getProfileQr: get<{ qr_code_string: string }>(),
  getTierPoint: get<TierPointRecord[]>(),
  getUserMilesHistory: get<PointMovement[]>(),
  getUserPinActivity: get<PinActivity>(),
  getUserPinStatus: get<PinStatus['data']>(),
  getUserPointHistory: get<PointMovement[]>(),
  kiravaTutorialDetail: get(),
  kiravaTutorialList: get(),
  orvelpayQrisCallback: post(),
  orvelpayQrisHistories: get(),
  orvelpayQrisUpdatePaymentStatus: post(),
  pointList: get<PointMovement[]>(),
  requestResetUserPinOtp: post<null>(),
  submitUserPin: post<null, { pin: string; type?: string; code?: string }>(),
  validateResetUserPinOtp: post<null, { code: string }>(),
}
