import type { Sealed } from '../records/account'
import type {
  ExpiringPointItem,
  PointHistoryItem,
  PointTutorial,
  PointTutorialStep,
  TierPointRecord,
  TierRecord,
} from '../records/membership'
import type { NewPin, PinActivity, PinStatus } from '../records/pin'
import type { DealRecord } from '../records/voucher'
import type { OrvelPayCredential, OrvelPayQrisTransaction } from '../records/wallet'
import { get, post, type With } from './define'

export const membershipEndpoints = {
  createNewUserPin: post<null, NewPin>({ changes: [], isPrivate: true }),
  createUserPin: post<null, NewPin>({ changes: true, isPrivate: true }),
  getActivityPoint: get<{ code: string; point: number }[]>(),
  getCredentialOrvelpay: get<Sealed<OrvelPayCredential>[]>(),
  getKiravaTierList: get<TierRecord[]>(),
  getPointConvert: get<{ user_converted_points: number; formatted_user_converted_points: string }>(),
  getPointExpired: get<ExpiringPointItem[]>(),
  getPointRecommended: get<With<null, { deals: { data: DealRecord[] } }>>(),
  getProfileQr: get<{ qr_code_string: string }>(),
  getTierPoint: get<TierPointRecord[]>(),
  getUserMilesHistory: get<PointHistoryItem[]>(),
  getUserPinActivity: get<PinActivity>(),
  getUserPinStatus: get<PinStatus['data']>(),
  getUserPointHistory: get<PointHistoryItem[]>(),
  kiravaTutorialDetail: get<{ data: PointTutorialStep[] }>(),
  kiravaTutorialList: get<PointTutorial[]>(),
  /** What the wallet's payment kit reported, as it came. */
  orvelpayQrisCallback: post<null, { transactionId: string; status: string }>({ sets: true }),
  orvelpayQrisHistories: get<OrvelPayQrisTransaction[], { status: string }>(),
  orvelpayQrisUpdatePaymentStatus: post<null, { status: string; transactionNumber: string }>(),
  pointList: get<PointHistoryItem[]>(),
  requestResetUserPinOtp: post<null>({ sets: true }),
  submitUserPin: post<null, { pin: string; type?: string; code?: string }>({ sets: true }),
  validateResetUserPinOtp: post<null, { code: string }>({ changes: true, isPrivate: true }),
}
