import type { DailyChallengeItem } from '@/data/records/games/game'
import { appStorage, StorageKeys } from '@/device/storage/storage'
import { normalizeBoolean } from '@/helpers/params'

type Challenge = Pick<DailyChallengeItem, 'daily_id' | 'challenge_id'>

const keyOf = ({ daily_id, challenge_id }: Challenge) => `day ${daily_id}, challenge ${challenge_id}`

/** Remembers a played challenge until its reward has been received. */
export const savePendingReward = (challenge: Challenge) => appStorage.set(StorageKeys.owedChallenge, keyOf(challenge))
export const clearPendingReward = () => appStorage.remove(StorageKeys.owedChallenge)

/** Whether a played challenge still waits for its reward. After a lost answer, the reward may have been credited. */
export const isRewardPending = (challenge?: Challenge & Pick<DailyChallengeItem, 'complete'>) =>
  challenge !== undefined &&
  !normalizeBoolean(challenge.complete) &&
  appStorage.get(StorageKeys.owedChallenge) === keyOf(challenge)
