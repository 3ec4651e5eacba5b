import type { MdConfig } from '@/data/records/config'
import type { InsurancePolicy } from '@/data/records/insurance'
import { normalizeBoolean } from '@/helpers/params'

/** Where the button "Perpanjang" leads. */
type RenewalRoad = 'verified' | 'sent' | 'renewed' | 'pending' | 'INFO' | 'SUBMIT' | 'FORM'

const UNDER_WAY: Record<number, RenewalRoad> = { 2: 'renewed', 3: 'sent', 4: 'verified' }

/** A renewal that is under way goes on where it stands; a new one takes the dealer's road. */
export function renewalRoad(policy: InsurancePolicy, config: MdConfig['insurance']): RenewalRoad | undefined {
  const underWay = UNDER_WAY[policy.renewal_status]
  if (underWay) return underWay
  if (normalizeBoolean(policy.is_pending_payment) && !normalizeBoolean(config?.hidePendingPayment)) return 'pending'
  return config?.renewalType
}
