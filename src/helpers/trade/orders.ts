import { OrderStatusCode } from '../enums'

interface OrderLike {
  transaction_type?: string
  type?: string
  transaction_status?: number | string | null
}

/** The status as a number; words and nothing at all have none. */
export function orderStatus({ transaction_status: status }: OrderLike): number | undefined {
  return /^\d+$/.test(String(status ?? '')) ? Number(status) : undefined
}

export function orderStatusIcon(order: OrderLike): string {
  const status = orderStatus(order)
  if (status === OrderStatusCode.DONE) return 'iconDone'
  return status === OrderStatusCode.CANCELLED ? 'iconCancelRed' : 'iconTimeProcess'
}

/** "motorcycle" or "catalogue"; `held` is what the page knows of an order that doesn't say. */
export const orderKind = ({ transaction_type, type }: OrderLike, held?: string) => transaction_type || type || held

/** Whether a trade-in or a test ride has come to nothing: the backend tells only in words. */
export const isStopped = (status: unknown) => /tidak|batal|cancel|gagal/i.test(String(status ?? ''))

/** Whether an old motorcycle still pays for a part of the order. */
export const hasTradeIn = ({ tradein }: { tradein?: { status_name?: string | null } | null }) =>
  Boolean(tradein) && !isStopped(tradein?.status_name)

export const hasTestRide = ({ riding_test: ride }: { riding_test?: { status?: string | null } | null }) =>
  Boolean(ride) && !isStopped(ride?.status)
