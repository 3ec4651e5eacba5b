import { FETCH } from '@/data/fetch'

export const referralService = {
  generateReferralCode: () => FETCH.getReferralCode({ requestName: 'getReferralCode' }, {}),
  /** Counts for the quest of sharing the code. */
  saveShareQuest: () =>
    FETCH.saveGeneralQuestActivity({ requestName: 'saveGeneralQuestReferal' }, { name: 'share-referral' }),
}
