import { readMoment } from './dates'

interface Payment {
  /** Seconds left when the backend answered. */
  countdown?: number | string | null
  expired_at?: string | null
}

/**
 * Until when a code can be paid, on the phone's clock; 0 when nothing is said of it. `countdown` counts from the
 * answer, which may lie back a while, so the deadline itself tells more, unless the phone's clock is wrong.
 */
export function deadlineOf({ countdown, expired_at }: Payment, now = Date.now()): number {
  const seconds = Number(countdown) || 0
  if (seconds <= 0) return 0
  const latest = now + seconds * 1000
  const told = readMoment(expired_at).getTime()
  return told > now && told < latest ? told : latest
}
