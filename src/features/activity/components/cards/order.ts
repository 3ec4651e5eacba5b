import type { CatalogOrderRecord } from '@/data/records/orders'
import { isTivaro } from '@/device/system/build'
import { formatDate } from '@/helpers/dates'
import { OrderStatusCode } from '@/helpers/enums'
import { orderStatus } from '@/helpers/trade/orders'

type Order = Partial<CatalogOrderRecord>

/** What a finished order asks for. The rating comes before the survey. */
export function calls({ is_rating, is_survey, transaction_status }: Order) {
  const isDone = orderStatus({ transaction_status }) === OrderStatusCode.DONE
  return { rating: isDone && is_rating === 0, survey: isDone && is_survey === 0 }
}

/** One dealer edition numbers its orders in its own way. */
export function orderTitle(order: Order, tivaro = isTivaro): string {
  const { order_id, spk_number, created_at, transaction_type } = order
  if (!tivaro) return `No. Transaksi: ${order_id || '-'}`
  if (transaction_type === 'motorcycle') return `No. SPK : ${spk_number || '-'}`
  if (created_at) return formatDate(created_at, 'DD MMMM YYYY')
  return order_id ? `No. Transaksi : ${order_id}` : '-'
}
