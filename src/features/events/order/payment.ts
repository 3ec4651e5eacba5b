import type { RouteName, RouteParams } from '@/data/navigation/params'
import type { EventOrderRecord, EventPaymentRecord } from '@/data/records/events'
import { isWalletPage } from '@/features/membership'
import { normalizeToNumber } from '@/helpers/numbers'
import { wayToPay } from '@/helpers/payments'
import { cleanObject } from '../lists/filter'

type Id = number | string

/**
 * An order with what pays it. The payment's own answer knows best, then the order; its row in the list knows the rest, and
 * holds it in its event.
 */
export function dueOrder(begun?: EventPaymentRecord, order: EventOrderRecord = {}, row?: EventOrderRecord) {
  const { ticket, transactions, ...event } = row?.event ?? {}
  const { transaction_id, type, payment: { price, qr, expired_at } = {} } = begun ?? {}
  return {
    ...row,
    ...order,
    event: { ...event, ...order.event },
    ticket: { total_price: normalizeToNumber(price), ...ticket, ...order.ticket },
    transactions: {
      ...transactions,
      ...order.transactions,
      ...cleanObject({ transaction_id, type, qr_code: qr, expired_at }),
    },
  }
}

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
export function resumePage({ order_id, event }: EventOrderRecord): NextPage {
  const { method, orvelpay_url } = event?.transactions ?? {}
  const begun = paymentPage(method, order_id, orvelpay_url, 'LandingMyTicket')
  return begun ?? { nextPage: 'SelectPaymentEvent', nextParams: { orderId: order_id } }
}

/** Whether a page asks for the money of tickets. */
export const isPaymentPage = (page: { name: string; params?: object }) =>
  page.name === 'SelectPaymentEvent' ||
  page.name === 'QRPaymentEvent' ||
  isWalletPage(page, 'LandingEvent', 'LandingMyTicket')
