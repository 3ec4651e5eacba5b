import type { EventOrderRecord, EventPaymentRecord, EventRecord } from '@/data/records/events'
import { calculateTimeLeftInSeconds } from '@/helpers/dates'

const isWallet = (code?: string) => code === 'orvelpay' || code === 'orvelpay-bi'

export const methodIcon = (code?: string) => (isWallet(code) ? 'iconOrvelPay' : 'iconQRIS')

/** Where a payment is finished; nothing while the wallet has no page for it. */
export function paymentPage(code: string, url?: string, backTo = 'LandingEvent') {
  if (!isWallet(code)) return { nextPage: 'QRPaymentEvent', nextParams: { resetNavStack: true } }
  return url ? { nextPage: 'OrvelPayContainer', nextParams: { url, backTo } } : undefined
}

/** The payment with the day of its event, as the QRIS page shows it. */
export const paymentOf = (payment: EventPaymentRecord, event?: EventRecord): EventPaymentRecord => ({
  ...payment,
  event_date: event?.start_date,
  event_time: event?.start_time,
})

/** Where an order that waits for its money goes on: at the payment that was begun, else at the choice of one. */
export function resumePage({ order_id, event }: EventOrderRecord) {
  const { method, orvelpay_url } = event?.transactions ?? {}
  return method === 'qris' || isWallet(method)
    ? paymentPage(method as string, orvelpay_url, 'LandingMyTicket')
    : { nextPage: 'SelectPaymentEvent', nextParams: { orderId: order_id } }
}

/** The payment of such an order as its pages read it. */
export function pendingPayment({ event = {} }: EventOrderRecord): EventPaymentRecord {
  const { transaction_id, status, qr_code, expired_at } = event.transactions ?? {}
  const countdown = expired_at ? calculateTimeLeftInSeconds(expired_at) : undefined
  const price = event.ticket?.total_price
  return paymentOf(
    { transaction_id, payment: { price, status: { text: status }, qr: qr_code, expired_at, countdown } },
    event,
  )
}
