const DAY = 86_400_000
const WIB = 7 * 3_600_000

/** Days and times as the workshops' clocks show them: "2026-03-31", "09:05". */
export const dayIn = (days = 0) => new Date(Date.now() + WIB + days * DAY).toISOString().slice(0, 10)
export const timeNow = (minutesAhead = 0) =>
  new Date(Date.now() + WIB + minutesAhead * 60_000).toISOString().slice(11, 16)

export const isDay = (value: unknown): value is string =>
  typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value) && !Number.isNaN(Date.parse(value))

/** 0 for Monday. */
export const weekday = (day: string) => (new Date(day).getUTCDay() + 6) % 7

export const secondsSince = (moment: string) => (Date.now() - Date.parse(moment)) / 1000
