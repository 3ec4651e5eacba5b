import type { NewsRecord } from '@/data/records/inbox'
import type { ServerFlag } from '@/data/records/profile/profile'

/** A match whose score can be guessed for points. Without an action there is nothing to play, only to read. */
export interface ZiruzRecord extends NewsRecord {
  point_exchanged?: number
  point_earned?: number
  submission_deadline?: string
}

export interface ZiruzCheck {
  /** The person has points enough. */
  is_sufficient: ServerFlag
  /** The page with the form. */
  link?: string
  title?: string
  message?: string
}

export interface ZiruzRedeemed {
  /** The stake was taken, the guess counts. */
  is_reedemed: ServerFlag
  msg?: string
}
