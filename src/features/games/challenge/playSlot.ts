import { blocking } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { defaultError } from '@/data/popups'
import type { DailyChallengeItem } from '@/data/store/dailyChallenge'
import { completeSlot } from './api'

/** Starts today's challenge; its result leads back to `backTo`. */
export async function playSlot(navigation: ScreenNavigation, slot: DailyChallengeItem, backTo: string) {
  if (slot.type === 'check-in') return checkIn(navigation, slot)
  if (slot.type === 'game') return openGame(navigation, slot, backTo)
  navigation.navigate('DailyChallengeDetailRef', { ...slot, fromScreen: backTo, gameMode: 'challenge' })
}

async function checkIn(navigation: ScreenNavigation, { challenge_id }: DailyChallengeItem) {
  try {
    const { point, share } = await completeSlot({ daily_id: '', challenge_id })
    navigation.navigate('DailyChallengeSuccess', { point, showReward: Boolean(point), type: 'check-in', share })
  } catch (error) {
    defaultError(error)
  }
}

const openGame = blocking(
  async (navigation: ScreenNavigation, { daily_id, challenge_id }: DailyChallengeItem, backTo: string) => {
    try {
      const gameUrl = await FETCH.gameUrl({ requestName: 'gameUrl' }, {})
      const challengeDetail = { daily_id, challenge_id }
      navigation.navigate('ExternalWebView', { gameUrl, gameMode: 'daily', challengeDetail, backTo })
    } catch (error) {
      defaultError(error)
    }
  },
)
