import type { TipRecord } from '@/data/records/inbox'
import type { ServerFlag } from '@/data/records/profile/profile'

/** A web game of the game provider. */
export interface GameItem {
  id?: number
  name?: string
  /** The card's picture, and the small one of the sheet: web addresses or names of the picture list. */
  image_url?: string
  icon_url?: string
  /** Carries the provider's id of the game after "gloid=". */
  url?: string
  /** Opens a screen of the app instead of a web page. */
  is_non_third_party?: boolean
  navigate?: string
  navigateParams?: unknown
}

export interface GamePointEntry {
  /** "add" is a gain, anything else a deduction. */
  type: string
  detail?: string
  score: number
  created_at: string
}

/** What a person has earned in the web games, and the games to earn it in. */
export interface GameProfile {
  profile: { coin: number; point_converted_this_month: number; max_point_converted_per_month: number }
  games: GameItem[]
  point_history: GamePointEntry[]
}

export interface GloConfig {
  /** Kirava points for one game point. */
  conversion_rate: number
}

type TriviaAnswerType = 'TEXT' | 'IMAGE' | 'TEXT_AND_IMAGE'

export interface TriviaChoice {
  id: number
  text?: string
  image?: string
  answer_type?: TriviaAnswerType
}

export interface TriviaQuestion {
  id: number
  question?: string
  banner?: string
  answer: TriviaChoice[]
}

export interface TriviaAnswerResult {
  result: ServerFlag
  /** What there is to learn from the question; the tip's page shows it whole. */
  tips?: TipRecord
  attempt?: number
}

/** What `submitDailyChallenge` says beside its envelope. */
export interface ChallengeReward {
  point?: number
  share?: boolean
}

/** Names one day's challenge. */
export interface ChallengeKey {
  daily_id?: number | string
  challenge_id?: number | string
}

/** One challenge as the backend sends it, and one row of the board. */
export interface DailyChallengeItem {
  challenge_id?: number
  daily_id?: number
  /** "dummy" is a locked slot of the board, "normal" one of its reward cards. */
  type?: 'trivia' | 'game' | 'check-in' | 'dummy' | 'normal'
  subtext?: string
  complete?: ServerFlag
  /** Today's challenge. */
  current?: boolean
  /** Playable tomorrow. */
  next?: boolean
  title?: string
  icon?: string
  image?: string
  status?: number
}

export interface DailyChallengeData {
  /** Challenges completed in the current cycle of seven. */
  step?: number
  /** Challenges completed in all. */
  completedChallenge?: number
  completed?: { data?: DailyChallengeItem[] }
  detail?: { data?: DailyChallengeItem[] }
  hasPlayed?: ServerFlag
  progress?: number
  is_daily_challenge_reminder?: 0 | 1 | '0' | '1'
}
