import type { MotorRecord } from '@/data/records/motor'
import { dispatch } from '@/data/store'
import { requestClear } from '@/data/store/actions'
import { TYPE as EVENT_FILTER } from '@/data/store/older/eventFilter'
import { LOGIN_SUCCESS } from '@/data/store/older/login'
import { TYPE as MOTOR_DETAIL } from '@/data/store/older/motorDetail'
import { SET_INBOX } from '@/data/store/older/myInbox'
import { TYPE as USER } from '@/data/store/older/user'
import { type SelectedVoucherState, TYPE as VOUCHER } from '@/data/store/selectedVoucher'

/** The older session records; the token lookup still asks them. */
export const loginSuccess = async (payload: string | null) => {
  dispatch({ type: LOGIN_SUCCESS, payload })
  return 1 as const
}
export const setFirebaseToken = (payload: string) => {
  dispatch({ type: USER.USER_FIREBASE_TOKEN, payload })
}

export const setInbox = (payload?: object[] | null) => {
  if (payload) dispatch({ type: SET_INBOX, payload })
}

export const voucherAction = {
  setFlow: (payload: SelectedVoucherState['flow']) => {
    dispatch({ type: VOUCHER.SET_FLOW, payload })
  },
}

export const motorDetailAction = {
  set: (payload: { id?: number | string; motorData?: MotorRecord | null }) => {
    dispatch({ type: MOTOR_DETAIL.SET_MOTOR_DETAIL, payload })
  },
  reset: () => {
    dispatch({ type: MOTOR_DETAIL.RESET_MOTOR_DETAIL })
    requestClear('motorDetail')
  },
}

export const eventFilterAction = {
  set: (payload: object) => {
    dispatch({ type: EVENT_FILTER.SET, payload })
  },
  reset: () => {
    dispatch({ type: EVENT_FILTER.RESET })
  },
}
