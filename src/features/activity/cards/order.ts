import type { CatalogOrderRecord } from '@/data/records/orders'
import { buildConfig } from '@/device/build'
import { formatDate } from '@/helpers/dates'

const DONE = 4
const CANCELLED = 5

type Order = Partial<CatalogOrderRecord>

/** One dealer edition numbers its orders in its own way. */
export const isTivaro = buildConfig.ApplicationId === 'com.qvm.tivaro'

/** What a finished order asks for. The rating comes before the survey. */
export function calls({ is_rating, is_survey, transaction_status }: Order) {
  const isDone = transaction_status === DONE
  return { rating: isDone && is_rating === 0, survey: isDone && is_survey === 0 }
}

export function statusIcon({ transaction_status }: Order): string {
  if (transaction_status === DONE) return 'iconDone'
  return transaction_status === CANCELLED ? 'iconCancelRed' : 'iconTimeProcess'
}

export function orderTitle(order: Order, tivaro = isTivaro): string {
  const { order_id, spk_number, created_at, transaction_type } = order
  if (!tivaro) return `No. Transaksi: ${order_id || '-'}`
  if (transaction_type === 'motorcycle') return `No. SPK : ${spk_number || '-'}`
  if (created_at) return formatDate(created_at, 'DD MMMM YYYY')
  return order_id ? `No. Transaksi : ${order_id}` : '-'
}
