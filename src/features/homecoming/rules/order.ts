import type { MbbvTransaction } from '@/data/records/homecoming'
import { HomecomingTransactionStatus as Status } from '@/helpers/enums'
import { calculateTimeLeftInSeconds } from '@/helpers/timeLeft'

type Order = Pick<MbbvTransaction, 'transaction'> | null | undefined

/** The backend sends numbers and texts. */
export const statusIs = (order: Order, status: Status) => String(order?.transaction?.status) === status

/** There is a code or a page with which the order can be paid. */
export const isPaymentStarted = (order: Order) =>
  Boolean(order?.transaction?.qr_qriss || order?.transaction?.orvelpay_url)

/**
 * What the landing page says of an order: nothing while nobody has begun to pay it. A running countdown may say how many
 * seconds are left; that it has come to its end counts once the clock agrees.
 */
export function paymentState(order: Order, countdown = 0): 'pending' | 'paid' | 'expired' | undefined {
  if (statusIs(order, Status.PAID)) return 'paid'
  if (statusIs(order, Status.CANCELLED)) return undefined
  if (statusIs(order, Status.EXPIRED)) return 'expired'
  if (!isPaymentStarted(order)) return undefined
  const isInTime = Math.max(countdown, calculateTimeLeftInSeconds(order?.transaction?.expired_at)) > 0
  return isInTime && statusIs(order, Status.PENDING) ? 'pending' : 'expired'
}
