import type { ScreenProps } from '@/data/navigation/feature'
import type { DailyChallengeItem } from '@/data/records/games/game'
import { getDailyChallengeList } from '@/data/store/dailyChallengeList'
import { normalizeBoolean } from '@/helpers/params'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { PageSkeleton } from '@/ui/loading/PageSkeleton'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { appStyles } from '@/ui/theme'
import { useDailyChallengeQuery } from '../challenge/api'
import { ChallengeSlotStatus } from '../challenge/board'
import { isRewardPending } from '../challenge/pendingReward'
import { playSlot } from '../challenge/playSlot'
import { Timeline } from '../challenge/Timeline'
import { useRewardPopup } from '../challenge/useRewardPopup'
import type { RewardParams } from '../params'

/** The older page of the daily challenges, which shows the cycle as a vertical timeline. */
export function DailyChallengeLanding({ navigation, route }: ScreenProps<RewardParams>) {
  const { data, error, isLoading, reload } = useDailyChallengeQuery()
  useRewardPopup({ navigation, route }, reload)
  const currentChallenge = data?.detail?.data ?? []
  const board = getDailyChallengeList({
    completedChallenge: data?.completed?.data ?? [],
    currentChallenge,
    step: data?.step ?? 0,
    totalCompletion: data?.completedChallenge ?? 0,
  })

  const play = (slot: DailyChallengeItem, status?: ChallengeSlotStatus) =>
    status === ChallengeSlotStatus.PLAYABLE ? playSlot(navigation, slot, 'DailyChallengeLanding') : undefined

  return (
    <BaseTemplate headerOptions={{ title: 'Daily Challenge', back: true, backTo: 'Dashboard' }} scrolling darkWhite>
      {isLoading ? (
        <PageSkeleton heights={[92, 72, 72, 72, 72, 72]} style={appStyles.padding} />
      ) : error && !data ? (
        <LoadFailed error={error} onRetry={reload} />
      ) : (
        <Timeline
          data={board}
          hasPlayed={normalizeBoolean(data?.hasPlayed) && !isRewardPending(currentChallenge[0])}
          action={play}
        />
      )}
    </BaseTemplate>
  )
}
