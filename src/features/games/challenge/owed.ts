import type { DailyChallengeItem } from '@/data/records/games/game'
import { appStorage, StorageKeys } from '@/device/storage/storage'
import { normalizeBoolean } from '@/helpers/params'

type Challenge = Pick<DailyChallengeItem, 'daily_id' | 'challenge_id'>

const nameOf = ({ daily_id, challenge_id }: Challenge) => `day ${daily_id}, challenge ${challenge_id}`

/** Remembers a challenge that counts as played, until its reward is there. */
export const owe = (challenge: Challenge) => appStorage.set(StorageKeys.owedChallenge, nameOf(challenge))
export const settle = () => appStorage.remove(StorageKeys.owedChallenge)

/** Whether a played challenge is not lost, but only waits for its reward. Without an answer it may have come all the same. */
export const isOwed = (challenge?: Challenge & Pick<DailyChallengeItem, 'complete'>) =>
  challenge !== undefined &&
  !normalizeBoolean(challenge.complete) &&
  appStorage.get(StorageKeys.owedChallenge) === nameOf(challenge)
