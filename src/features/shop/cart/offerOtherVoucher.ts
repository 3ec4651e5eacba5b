import { afterModal, showModal } from '@/data/modals'
import type { RouteParams } from '@/data/navigation/params'
import { RootNavigation } from '@/data/navigation/root'
import { invalidateVouchers } from '@/data/queries/vouchers'
import type { Failure } from '@/data/records/reply'
import { selectedVoucherAction } from '@/data/store/actions'

const returnToCart = (params?: RouteParams['LandingCart']) => () =>
  afterModal(() => {
    selectedVoucherAction.removeVoucher()
    RootNavigation.navigate('LandingCart', params)
  })

/**
 * Tells the user that the voucher can't be used for this order, and returns to the cart to choose another one or none.
 */
export function offerOtherVoucher({ title, msg }: Failure) {
  void invalidateVouchers()
  showModal({
    title: title || 'Voucher belum bisa digunakan nih!',
    // Without a reason from the backend, `msg` is empty, and `message` would blame the network.
    text: String(msg || 'Tagihanmu masih kurang dari minimal pembayaran yang berlaku'),
    iconName: 'iconVoucherFailed',
    buttonYes: 'Ganti Voucher',
    buttonNo: 'Batal Gunakan',
    onButtonPressYes: returnToCart({ triggerSelectVoucher: true }),
    onButtonPressNo: returnToCart(),
  })
}
