import type { RouteName, RouteParams } from '@/data/navigation/params'
import type { EventOrderRecord } from '@/data/records/events'
import { isWalletPage } from '@/features/membership'

type Id = number | string

/** A page of the payment, and what it needs. */
export type PaymentPage = {
  [Name in 'QRPaymentEvent' | 'OrvelPayContainer' | 'SelectPaymentEvent']: {
    nextPage: Name
    nextParams: RouteParams[Name]
  }
}['QRPaymentEvent' | 'OrvelPayContainer' | 'SelectPaymentEvent']

const isWallet = (code?: string) => code === 'orvelpay' || code === 'orvelpay-bi'

export const methodIcon = (code?: string) => (isWallet(code) ? 'iconOrvelPay' : 'iconQRIS')

/** Where the payment of an order is finished; nothing while the wallet has no page for it. */
export function paymentPage(
  code?: string,
  orderId?: Id,
  url?: string,
  backTo: RouteName = 'LandingEvent',
): PaymentPage | undefined {
  if (!isWallet(code)) return { nextPage: 'QRPaymentEvent', nextParams: { orderId, resetNavStack: true } }
  return url ? { nextPage: 'OrvelPayContainer', nextParams: { url, backTo } } : undefined
}

/** Where an order that waits for its money goes on: at the payment that was begun, else at the choice of one. */
export function resumePage({ order_id, event }: EventOrderRecord): PaymentPage | undefined {
  const { method, orvelpay_url } = event?.transactions ?? {}
  return method === 'qris' || isWallet(method)
    ? paymentPage(method, order_id, orvelpay_url, 'LandingMyTicket')
    : { nextPage: 'SelectPaymentEvent', nextParams: { orderId: order_id } }
}

/** Whether a page asks for the money of tickets. */
export const isPaymentPage = (page: { name: string; params?: object }) =>
  page.name === 'SelectPaymentEvent' ||
  page.name === 'QRPaymentEvent' ||
  isWalletPage(page, 'LandingEvent', 'LandingMyTicket')
