import type { ScreenNavigation } from '@/data/navigation/feature'
import { afterModal, showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import { offerOtherVoucher } from '../cart/refusedVoucher'

/** Nobody can order what couldn't be checked: the way leads back to the cart. */
export function tellStockFailure(error: unknown, navigation: ScreenNavigation) {
  const failure = (error ?? {}) as Failure
  if (failure.data?.error_voucher) return offerOtherVoucher(failure)
  showModal({
    title: 'Terjadi kesalahan',
    text: String(failure.msg || failure.message || ''),
    iconName: 'iconFail',
    buttonText: 'Kembali',
    onButtonPress: () => afterModal(() => navigation.navigate('LandingCart')),
  })
}
