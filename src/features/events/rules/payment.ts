import type { EventPaymentRecord, EventRecord } from '@/data/records/event'

const isWallet = (code?: string) => code === 'orvelpay' || code === 'orvelpay-bi'

export const methodIcon = (code?: string) => (isWallet(code) ? 'iconOrvelPay' : 'iconQRIS')

/** Where a payment is finished; nothing while the wallet has no page for it. */
export function paymentPage(code: string, url?: string) {
  if (!isWallet(code)) return { nextPage: 'QRPaymentEvent', nextParams: { resetNavStack: true } }
  return url ? { nextPage: 'OrvelPayContainer', nextParams: { url, backTo: 'LandingEvent' } } : undefined
}

/** The payment with the day of its event, as the QRIS page shows it. */
export const paymentOf = (payment: EventPaymentRecord, event?: EventRecord): EventPaymentRecord => ({
  ...payment,
  event_date: event?.start_date,
  event_time: event?.start_time,
})
