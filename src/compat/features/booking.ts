import type { BookingSchedule } from '@/data/records/booking'
import { timeOf } from '@/features/booking/rules/schedule'
import { formatDate } from '@/helpers/dates'

/** Formats a schedule as "Selasa, 31 Maret 2026 09:00"; without a time slot only the date. */
export const printScheduleValue = (booking?: { schedule?: BookingSchedule | null } | null): string | undefined => {
  const { schedule } = booking ?? {}
  if (!schedule?.date) return undefined
  return [formatDate(schedule.date, 'dddd, DD MMMM YYYY'), timeOf(schedule)].filter(Boolean).join(' ')
}
