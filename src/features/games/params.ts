import type { ChallengeKey, GameItem } from '@/data/records/games/game'
import type { DailyChallengeItem } from '@/data/store/dailyChallenge'

/** What a finished challenge hands to the page that it returns to. */
export type RewardParams = { refresh?: boolean; showReward?: boolean; point?: number } | undefined

export type GameLandingParams = (NonNullable<RewardParams> & { tabIndex?: number }) | undefined

/** The challenge of a slot, and the route that its result leads back to. */
export type TriviaParams = (DailyChallengeItem & { fromScreen?: string; gameMode?: string }) | undefined

export type ChallengeResultParams =
  { backTo?: string; point?: number; showReward?: boolean; share?: boolean; type?: 'trivia' | 'check-in' } | undefined

export type DayGameParams =
  { gameUrl?: { url?: string }; gameMode?: string; challengeDetail?: ChallengeKey; backTo?: string } | undefined

export type GamePageParams = { url?: string; screenData?: GameItem } | undefined
