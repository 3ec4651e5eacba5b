import type { ScreenNavigation } from '@/data/navigation/feature'
import type { NavTarget } from '@/data/navigationHelpers'
import { useUserFlow } from '@/data/queries/useUserFlow'
import type { RewardOffer } from '@/data/records/motor'
import type { RewardParams } from '../params'
import { followUp } from './followUp'

/**
 * Returns the label and action of the button that continues after the user has chosen a reward. It opens the page that
 * follows the registration without a reward.
 */
export function useRewardFollowUp(
  navigation: ScreenNavigation,
  { motorData, isEligibleSurvey = false }: NonNullable<RewardParams>,
  defaultTarget: NavTarget,
  voucher?: RewardOffer | null,
) {
  const flow = useUserFlow()
  const { is_tracking, tracking_data } = flow.tempDataAddMotorFlow ?? {}
  const registration = {
    result: motorData,
    hasSurvey: isEligibleSurvey,
    is_tracking,
    tracking_data,
    voucher,
    defaultTarget,
  }
  return followUp(navigation, registration, flow)
}
