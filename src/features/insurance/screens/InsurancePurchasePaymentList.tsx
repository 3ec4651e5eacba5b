import type { ScreenProps } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import { useNeeded } from '@/features/motor'
import { InsuranceCategoryType } from '@/helpers/enums'
import { formatPrice } from '@/helpers/numbers'
import { usePurchase } from '../api/held'
import { openPayment } from '../api/order'
import { PaymentChoice } from '../components/PaymentChoice'
import type { PurchaseParams } from '../params'
import { getTotalPrice } from '../rules/purchase'

/** How an accepted insurance is paid. */
export function InsurancePurchasePaymentList({ navigation, route }: ScreenProps<PurchaseParams | undefined>) {
  const { id, insuranceType = InsuranceCategoryType.motor } = route.params ?? {}
  useNeeded(navigation, id)
  const { purchase, motorId } = usePurchase({ ...route.params })

  const handleQrisPayment = async () => {
    if (!id) return
    try {
      const { qr: qrCode, created_at, expired_at, price: totalPrice, countdown: expiryTime } = await openPayment(id)
      navigation.replace('InsurancePurchaseQris', {
        id,
        insuranceType,
        motorId,
        qrCode,
        created_at,
        expired_at,
        totalPrice,
        expiryTime,
      })
    } catch (error) {
      defaultError(error)
    }
  }
  // Opened by a message, the page may not know yet what the purchase costs: that is not nothing.
  const total = purchase ? formatPrice(getTotalPrice(purchase.product_data), { empty: '0' }) : '-'
  return <PaymentChoice total={total} onPay={handleQrisPayment} />
}
