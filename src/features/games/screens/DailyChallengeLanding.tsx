import { useEffect } from 'react'
import type { ScreenProps } from '@/data/navigation/feature'
import { useAppSelector } from '@/data/store'
import type { DailyChallengeItem } from '@/data/store/dailyChallenge'
import { dailyChallengeActions } from '@/data/store/dailyChallengeActions'
import { getDailyChallengeList } from '@/data/store/dailyChallengeBoard'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { LoadingOverlay } from '@/ui/waiting/LoadingOverlay'
import { ChallengeSlotStatus } from '../challenge/board'
import { isOwed } from '../challenge/owed'
import { playSlot } from '../challenge/playSlot'
import { Timeline } from '../challenge/Timeline'
import { useReward } from '../challenge/useReward'
import type { RewardParams } from '../params'

const { fetchDailyChallenge, selectDailyChallenge } = dailyChallengeActions

/** The older page of the daily challenges: the cycle as a road, with a reward at either end. */
export function DailyChallengeLanding({ navigation, route }: ScreenProps<RewardParams>) {
  const challenge = useAppSelector((state) => state.dailyChallenge)
  const { isLoading, currentChallenge, error_challenge } = challenge
  const hasPlayed = challenge.hasPlayed && !isOwed(currentChallenge[0])
  useEffect(() => void fetchDailyChallenge(), [])
  useReward({ navigation, route }, fetchDailyChallenge)

  const play = (slot: DailyChallengeItem, status?: ChallengeSlotStatus) => {
    if (status !== ChallengeSlotStatus.PLAYABLE) return
    selectDailyChallenge({ daily_id: slot.daily_id, challenge_id: slot.challenge_id })
    return playSlot(navigation, slot, 'DailyChallengeLanding')
  }

  return (
    <BaseTemplate
      navigation={navigation}
      headerOptions={{ title: 'Daily Challenge', back: true, backTo: 'Dashboard' }}
      scrolling
      darkWhite
    >
      {error_challenge && !isLoading && !currentChallenge.length ? (
        <LoadFailed error={error_challenge} onRetry={fetchDailyChallenge} />
      ) : (
        <Timeline data={getDailyChallengeList(challenge)} hasPlayed={hasPlayed} action={play} />
      )}
      <LoadingOverlay visible={isLoading} />
    </BaseTemplate>
  )
}
