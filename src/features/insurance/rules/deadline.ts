import { readMoment } from '@/helpers/dates'

interface Payment {
  expired_at?: string | null
  /** Seconds left when the backend answered. */
  countdown?: number | null
}

/** Until when a code can be paid; 0 when nothing is said of it. */
export function deadlineOf({ expired_at, countdown }: Payment, now = Date.now()): number {
  const told = expired_at ? readMoment(expired_at).getTime() : Number.NaN
  if (!Number.isNaN(told)) return told
  return Number(countdown) > 0 ? now + Number(countdown) * 1000 : 0
}
