import { useMutation, useQuery } from '@tanstack/react-query'
import { blocking, IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { defaultError } from '@/data/popups'
import { pointsChanged } from '@/data/queries/points'
import { askAnew } from '@/data/queries/queryClient'
import type { ChallengeKey, ChallengeReward, DailyChallengeData, DailyChallengeItem } from '@/data/records/games/game'
import type { Failure } from '@/data/records/reply'
import type { RequestOptions } from '@/data/request'
import { dataOrNone } from '@/data/services/answer'
import { showToast } from '@/device/messages/toast'
import { isOwed, owe, settle } from './owed'

const BLOCKING: RequestOptions = { showLoading: true, loadingType: 'block' }

const CHALLENGE_KEY = ['dailyChallenge']

/** It also asks again beneath other pages, and an overlay would take their popups away: only `reload` has one. */
export function useDailyChallengeQuery() {
  const query = useQuery({
    queryKey: CHALLENGE_KEY,
    queryFn: async (): Promise<DailyChallengeData> => (await dataOrNone(FETCH.getDailyChallenge())) ?? {},
  })
  return { ...query, reload: blocking(() => query.refetch()) }
}

export const isReminded = (data?: DailyChallengeData) => Number(data?.is_daily_challenge_reminder) === 1

/** Turns the daily reminder the other way, and says what the backend then holds. */
export function useReminderSwitch({ data, reload }: ReturnType<typeof useDailyChallengeQuery>) {
  const { mutate, isPending } = useMutation({
    mutationFn: (isOn: boolean) => FETCH.setReminder(BLOCKING, { is_daily_challenge_reminder: isOn ? 1 : 0 }),
    onSuccess: async () => {
      const { data, isError } = await reload()
      if (isError) return
      const text = isReminded(data) ? 'Pengingat harianmu telah diaktifkan' : 'Pengingat harianmu telah dinonaktifkan'
      showToast({ text, buttonText: 'OKE', duration: 2000 })
    },
    onError: defaultError,
  })
  return () => {
    if (data && !isPending) mutate(!isReminded(data))
  }
}

/** What was played can't be played again: a reward whose request got lost is asked for once more. */
async function takeReward(challenge: ChallengeKey) {
  const ask = () => FETCH.submitDailyChallenge(IMPATIENT, challenge)
  return ask().catch((failure: Failure) => {
    if (failure.status !== undefined || failure.type !== undefined) throw failure
    return ask()
  })
}

/** The page of the day's game. */
export const askGameUrl = () => FETCH.gameUrl()

/** Reports a challenge as played, then as done; only then there is a reward. */
export async function completeSlot(slot: DailyChallengeItem): Promise<ChallengeReward> {
  // A check-in is known by its challenge alone.
  const challenge = { daily_id: slot.type === 'check-in' ? '' : slot.daily_id, challenge_id: slot.challenge_id }
  try {
    // Some backends let nobody play twice, and the reward was refused after the first time.
    if (!isOwed(slot)) await FETCH.hasPlayed(IMPATIENT, challenge)
    owe(slot)
    const { point, share } = await takeReward(challenge)
    settle()
    void pointsChanged()
    return { point, share }
  } finally {
    // Also a refusal has its reason on the board: the day may have changed.
    void askAnew(CHALLENGE_KEY)
  }
}
