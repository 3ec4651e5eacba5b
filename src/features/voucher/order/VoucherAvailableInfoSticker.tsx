import { InfoSticker } from '@/ui/texts/InfoSticker'
import { useVoucherSelection } from './useVoucherSelection'

/** Reminds of vouchers that the booking could still have. */
export const VoucherAvailableInfoSticker = () =>
  useVoucherSelection().hasAvailableVoucher ? (
    <InfoSticker variant="default" text="Ada voucher yang belum terpakai, yakin mau melanjutkan?" />
  ) : null
