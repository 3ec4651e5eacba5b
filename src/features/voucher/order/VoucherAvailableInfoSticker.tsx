import { InfoSticker } from '@/ui/texts/InfoSticker'
import type { PickerParams } from '../params'
import { useVoucherSelection } from './useVoucherSelection'

/** Reminds of vouchers that a booking could still have: the one in progress, or the one that is named. */
export const VoucherAvailableInfoSticker = (booking: PickerParams) =>
  useVoucherSelection(booking).hasAvailableVoucher ? (
    <InfoSticker text="Ada voucher yang belum terpakai, yakin mau melanjutkan?" />
  ) : null
