import { blocking } from '@/data/blocking'
import type { ScreenNavigation } from '@/data/navigation/feature'
import type { RouteName } from '@/data/navigation/params'
import { defaultError } from '@/data/popups'
import type { DailyChallengeItem } from '@/data/records/games/game'
import { completeSlot, fetchGameUrl } from './api'
import { isRewardPending } from './pendingReward'

/** Starts today's challenge; its result leads back to `backTo`. */
export async function playSlot(navigation: ScreenNavigation, slot: DailyChallengeItem, backTo: RouteName) {
  if (slot.type === 'game') return openDailyGame(navigation, slot, backTo)
  if (slot.type === 'check-in') return completeAndShowResult(navigation, slot)
  if (isRewardPending(slot)) return completeAndShowResult(navigation, slot, backTo)
  navigation.navigate('DailyChallengeDetailRef', { ...slot, fromScreen: backTo, gameMode: 'challenge' })
}

const completeAndShowResult = blocking(
  async (navigation: ScreenNavigation, slot: DailyChallengeItem, backTo?: RouteName) => {
    try {
      const { point, share } = await completeSlot(slot)
      navigation.navigate('DailyChallengeSuccess', {
        point,
        showReward: Boolean(point),
        type: slot.type,
        share,
        backTo,
      })
    } catch (error) {
      defaultError(error)
    }
  },
)

const openDailyGame = blocking(
  async (navigation: ScreenNavigation, { daily_id, challenge_id }: DailyChallengeItem, backTo: RouteName) => {
    try {
      const gameUrl = await fetchGameUrl()
      const challengeDetail = { daily_id, challenge_id }
      navigation.navigate('ExternalWebView', { gameUrl, gameMode: 'daily', challengeDetail, backTo })
    } catch (error) {
      defaultError(error)
    }
  },
)
