import { type FlowBag, slice } from './define'

export const TYPE = {
  SET: 'transferMotor/SET',
  SET_TRANSFER_MOTOR: 'transferMotor/SET_TRANSFER_MOTOR',
  RESET: 'transferMotor/RESET',
} as const

export interface TransferMotorState {
  listTransferMotor: FlowBag[]
  transferDetail: FlowBag | null
  selectedId: number | string
}

const initial: TransferMotorState = { listTransferMotor: [], transferDetail: null, selectedId: '' }

export const transferMotorReducer = slice(initial, {
  [TYPE.SET]: (state, { value }) => ({ ...state, ...value }),
  [TYPE.SET_TRANSFER_MOTOR]: (state, { listTransferMotor }) => ({ ...state, listTransferMotor }),
  [TYPE.RESET]: () => initial,
})
