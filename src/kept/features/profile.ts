import { FETCH } from '@/data/fetch'

export const referralService = {
  generateReferralCode: () => FETCH.getReferralCode(),
  saveShareQuest: () => FETCH.saveGeneralQuestActivity({}, { name: 'share-referral' }),
}

export { useProfilePoinConvertedQuery } from '@/data/queries/useProfile'
export { ProfileTabItem } from '@/features/profile/form/ProfileTab'
export { navigateToProfileSuccessConfirmation } from '@/features/profile/form/useProfileDetail'
export { ProfileProgressCard } from '@/features/profile/progress/ProfileProgress'
