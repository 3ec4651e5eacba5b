import type { ScreenNavigation } from '@/data/navigation/feature'
import { afterModal, showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import { selectedVoucherAction } from '@/data/store/actions'

/** Nobody can order what couldn't be checked: the way leads back to the cart. */
export function tellStockFailure(error: unknown, navigation: ScreenNavigation) {
  const { data, title, msg, message } = (error ?? {}) as Failure
  const text = String(msg || message || '')
  if (!data?.error_voucher)
    return showModal({
      title: 'Terjadi kesalahan',
      text,
      iconName: 'iconFail',
      buttonText: 'Kembali',
      onButtonPress: () => afterModal(() => navigation.navigate('LandingCart')),
    })
  showModal({
    title: title || 'Voucher belum bisa digunakan nih!',
    text: text || 'Tagihanmu masih kurang dari minimal pembayaran yang berlaku',
    iconName: 'iconVoucherFailed',
    buttonYes: 'Ganti Voucher',
    buttonNo: 'Batal Gunakan',
    onButtonPressYes: () => afterModal(() => navigation.navigate('LandingCart', { triggerSelectVoucher: true })),
    onButtonPressNo: () =>
      afterModal(() => {
        selectedVoucherAction.takeOffVoucher()
        navigation.goBack()
      }),
  })
}
