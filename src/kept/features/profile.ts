import { FETCH } from '@/data/fetch'

export const referralService = {
  generateReferralCode: () => FETCH.getReferralCode(),
  saveShareQuest: () => FETCH.saveGeneralQuestActivity({}, { name: 'share-referral' }),
}
