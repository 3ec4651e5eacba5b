import { deadlineOf, phoneTimestamp } from '@/helpers/deadline'
import { InsurancePaymentStatus } from '@/helpers/enums'

/** Whether a payment was started for a purchase whose money hasn't arrived yet. */
export const isPaymentPending = (status?: string | null) => status?.toLowerCase() === InsurancePaymentStatus.PENDING

/** Whether the code of a payment has expired. Its money may still be on the way. */
export function hasExpired(payment: { countdown?: number; expired_at?: string }) {
  const end = deadlineOf(payment) || phoneTimestamp(payment.expired_at)
  return end > 0 && end <= Date.now()
}
