import type { MdConfig } from '@/data/records/config'
import type { InsurancePolicy } from '@/data/records/insurance'
import { normalizeBoolean } from '@/helpers/params'

/** The next step after the button "Perpanjang". */
type RenewalStep = 'verified' | 'sent' | 'renewed' | 'pending' | 'INFO' | 'SUBMIT' | 'FORM'

const STEPS_IN_PROGRESS: Record<number, RenewalStep> = { 2: 'renewed', 3: 'sent', 4: 'verified' }

/**
 * Returns the next step of a renewal: one in progress continues where it stands, a new one starts as the dealer has
 * configured it.
 */
export function renewalStep(policy: InsurancePolicy, config: MdConfig['insurance']): RenewalStep | undefined {
  const stepInProgress = STEPS_IN_PROGRESS[policy.renewal_status]
  if (stepInProgress) return stepInProgress
  if (normalizeBoolean(policy.is_pending_payment) && !normalizeBoolean(config?.hidePendingPayment)) return 'pending'
  return config?.renewalType
}
