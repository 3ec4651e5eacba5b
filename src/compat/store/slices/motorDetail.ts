import type { MotorRecord } from '@/data/records/motor'
import { slice } from '@/data/store/define'

export const TYPE = {
  SET_MOTOR_DETAIL: 'motorDetail/SET_MOTOR_DETAIL',
  RESET_MOTOR_DETAIL: 'motorDetail/RESET_MOTOR_DETAIL',
} as const

interface MotorDetailState {
  id: number | string
  motorData: MotorRecord | null
}

export const initialState: MotorDetailState = { id: 0, motorData: null }

export const motorDetailReducer = slice(initialState, {
  [TYPE.SET_MOTOR_DETAIL]: (state, { payload }: { payload: Partial<MotorDetailState> }) => ({ ...state, ...payload }),
  [TYPE.RESET_MOTOR_DETAIL]: () => initialState,
})
