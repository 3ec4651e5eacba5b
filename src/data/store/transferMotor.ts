import type { TransferMotorCardEntry, TransferMotorRecord } from '@/data/records/transfer'
import { slice } from './define'

export const TYPE = {
  SET: 'transferMotor/SET',
  SET_TRANSFER_MOTOR: 'transferMotor/SET_TRANSFER_MOTOR',
  RESET: 'transferMotor/RESET',
} as const

export interface TransferMotorState {
  listTransferMotor: TransferMotorCardEntry[]
  transferDetail: TransferMotorRecord | null
  selectedId: number | string
}

const initial: TransferMotorState = { listTransferMotor: [], transferDetail: null, selectedId: '' }

export const transferMotorReducer = slice(initial, {
  [TYPE.SET]: (state, { value }: { value: Partial<TransferMotorState> }) => ({ ...state, ...value }),
  [TYPE.SET_TRANSFER_MOTOR]: (state, { listTransferMotor }: Pick<TransferMotorState, 'listTransferMotor'>) => ({
    ...state,
    listTransferMotor,
  }),
  [TYPE.RESET]: () => initial,
})
