import { formatEventDate, readDate } from '@/helpers/dates'

/** The day in words; a text that is none stays as it came. */
export const dateOf = (date?: string, pattern = 'DD MMM YYYY'): string | undefined =>
  date && !Number.isNaN(readDate(date).getTime()) ? formatEventDate(date, pattern) : date || undefined
