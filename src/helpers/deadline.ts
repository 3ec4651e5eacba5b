import { onThisPhone } from './clock'
import { type DateInput, readMoment } from './dates'

interface Payment {
  /** Seconds left when the backend answered. */
  countdown?: number | string | null
  expired_at?: string | null
}

/** When a time that the backend named comes, on the phone's clock; 0 when it named none. */
export const momentOf = (told: DateInput) => onThisPhone(readMoment(told).getTime()) || 0

/**
 * Until when a code can be paid, on the phone's clock; 0 when nothing is said of it. `countdown` counts from the
 * answer, which may lie back a while, so the deadline itself tells more.
 */
export function deadlineOf({ countdown, expired_at }: Payment, answeredAt = Date.now()): number {
  const seconds = Number(countdown) || 0
  if (seconds <= 0) return 0
  const latest = answeredAt + seconds * 1000
  const told = momentOf(expired_at)
  return told > answeredAt && told < latest ? told : latest
}
