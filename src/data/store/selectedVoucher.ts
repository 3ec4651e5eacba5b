import type { VoucherRecord } from '@/data/records/voucher'
import {
  type VoucherFlag,
  type VoucherGroup,
  type VoucherType,
  voucherFlag,
  voucherGroup,
  voucherType,
} from '@/helpers/enums'
import { slice } from './define'

export const TYPE = {
  SET_FLOW: 'voucher/SET_FLOW',
  SET_VOUCHER: 'SET_VOUCHER',
  RESET: 'voucher/RESET',
} as const

export interface VoucherChoice {
  selectedVoucher?: VoucherRecord | null
  voucherType?: VoucherType | null
  voucherGroup?: VoucherGroup | null
  voucherFlag?: VoucherFlag
  voucherFrom?: string
}

/** The voucher of the payment in progress. */
export interface SelectedVoucherState extends VoucherChoice {
  /** The choice that is applied to the order. */
  selected: VoucherChoice | null
  temp?: unknown
  flow: VoucherChoice & { voucherDetail?: VoucherRecord | null }
}

const initialSelectedVoucher: SelectedVoucherState = {
  selected: null,
  selectedVoucher: null,
  voucherType: voucherType.H2,
  voucherGroup: voucherGroup.PRIVATE,
  voucherFlag: voucherFlag.NONE,
  temp: null,
  flow: { selectedVoucher: null, voucherDetail: null, voucherType: null, voucherGroup: null },
}

export const selectedVoucherReducer = slice<SelectedVoucherState>(initialSelectedVoucher, {
  [TYPE.SET_FLOW]: (state, { payload }: { payload: SelectedVoucherState['flow'] }) => ({
    ...state,
    flow: { ...state.flow, ...payload },
  }),
  [TYPE.SET_VOUCHER]: (state, action: Partial<SelectedVoucherState>) => ({
    ...state,
    selected: action.selected || state.selected,
    selectedVoucher: action.selectedVoucher,
    voucherType: action.voucherType,
    voucherGroup: action.voucherGroup,
    voucherFlag: action.voucherFlag,
    temp: action.temp,
  }),
  [TYPE.RESET]: () => initialSelectedVoucher,
})
