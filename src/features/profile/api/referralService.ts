import { FETCH } from '@/data/fetch'

export const referralService = {
  generateReferralCode: () => FETCH.getReferralCode(),
  /** Counts for the quest of sharing the code. */
  saveShareQuest: () => FETCH.saveGeneralQuestActivity({}, { name: 'share-referral' }),
}
