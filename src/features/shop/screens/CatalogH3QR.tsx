import { useState } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { alert } from '@/data/popups'
import { ordersChanged } from '@/data/queries/transactions'
import { useAppSelector } from '@/data/store'
import type { CartState } from '@/data/store/cart'
import APPCONST from '@/device/system/constants'
import { formatDate } from '@/helpers/dates'
import { deadlineOf } from '@/helpers/deadline'
import { NavType } from '@/helpers/enums'
import { type Amount, formatPrice } from '@/helpers/numbers'
import { LeavePage } from '@/ui/pages/LeavePage'
import { QrisPage } from '@/ui/paying/QrisPage'
import { useQrisPayment } from '@/ui/paying/useQrisPayment'
import { checkPayment, useEwallets, useHowToPay } from '../api/checkout'
import { showOrderPlaced } from '../cart/placeOrder'

/** The Rupiah of an amount that may come as text, with cents. */
const wholePrice = (price: Amount = '0') => (typeof price === 'string' ? price.split('.')[0] : price)

const goHome = () => customNavigate(null, { navType: NavType.RESET, nextPage: 'Dashboard' })

/** The code that pays an order of parts. */
export function CartQrContainer(_: ScreenProps) {
  // It stays this order's, whatever is ordered next.
  const [order] = useState(useAppSelector(({ cart }) => cart.orderCatalog))
  return order.transaction_id ? <OrderPayment {...order} /> : <LeavePage />
}

function OrderPayment({ transaction_id = '', payment: due }: CartState['orderCatalog']) {
  const [deadline] = useState(() => deadlineOf(due ?? {}))
  const payment = useQrisPayment({
    deadline,
    lock: { first: 29, next: 59 },
    check: () => checkPayment(transaction_id),
    onRefused: ({ message, msg }) =>
      alert('Status', String(message || msg || 'Sistem masih menunggu pembayaran'), 'iconPending'),
    onPaid: () => {
      ordersChanged()
      showOrderPlaced()
    },
    onExpired: () => {
      ordersChanged()
      goHome()
    },
  })
  const expires = due?.expired_at && formatDate(due.expired_at, APPCONST.dateFormat.paymentExpires24h)
  return (
    <QrisPage
      onBack={goHome}
      qr={due?.qr}
      title="Pembelian Katalog H3"
      description={transaction_id}
      expires={expires ? `Batas Bayar: ${expires}` : ''}
      payment={payment}
      total={{ label: 'Total Pembayaran', value: formatPrice(wholePrice(due?.price)) }}
      howToPay={useHowToPay().data}
      ewallets={useEwallets().data}
    />
  )
}
