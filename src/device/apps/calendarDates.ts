/**
 * The booking screens write local times with a "Z" behind them: "2026-03-05T07:00:00.000Z" means seven in the morning
 * here. Read as UTC it would show up at two in the afternoon in Jakarta.
 */
export function wallClock(value: string | Date): Date {
  if (value instanceof Date) return value
  return new Date(value.replace(/(\.\d+)?Z$/, ''))
}
