import type { RouteName, RouteParams } from '@/data/navigation/params'
import type { EventOrderRecord } from '@/data/records/events'
import { isWalletPage } from '@/features/membership'
import { isPaidOnline, wayToPay } from '@/helpers/payments'

type Id = number | string

/** A page of the payment, and what it needs. */
type NextPage = {
  [Name in 'QRPaymentEvent' | 'OrvelPayContainer' | 'SelectPaymentEvent']: {
    nextPage: Name
    nextParams: RouteParams[Name]
  }
}['QRPaymentEvent' | 'OrvelPayContainer' | 'SelectPaymentEvent']

/** Where the payment of an order is finished; nothing where there is no page for it. */
export function paymentPage(
  code?: string,
  orderId?: Id,
  url?: string,
  backTo: RouteName = 'LandingEvent',
): NextPage | undefined {
  const page = wayToPay(code)?.page
  if (page === 'code') return { nextPage: 'QRPaymentEvent', nextParams: { orderId, resetNavStack: true } }
  return page === 'web' && url
    ? { nextPage: 'OrvelPayContainer', nextParams: { url, method: code, backTo } }
    : undefined
}

/** Where an order that waits for its money goes on: at the payment that was begun, else at the choice of one. */
export function resumePage({ order_id, event }: EventOrderRecord): NextPage | undefined {
  const { method, orvelpay_url } = event?.transactions ?? {}
  return isPaidOnline(method)
    ? paymentPage(method, order_id, orvelpay_url, 'LandingMyTicket')
    : { nextPage: 'SelectPaymentEvent', nextParams: { orderId: order_id } }
}

/** Whether a page asks for the money of tickets. */
export const isPaymentPage = (page: { name: string; params?: object }) =>
  page.name === 'SelectPaymentEvent' ||
  page.name === 'QRPaymentEvent' ||
  isWalletPage(page, 'LandingEvent', 'LandingMyTicket')
