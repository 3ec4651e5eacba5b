/** This machine by its own names, and as an emulator on it calls it. */
const HERE = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\]|10\.0\.2\.2)(:\d+)?(\/|$)/

/**
 * Everybody's messages and sessions lie open on the demo page, so other websites in the same browser get no answer.
 * Pages that the app embeds have no address of their own ("null"): they may ask what a phone may.
 */
export function isOwnPage({ url, headers }: Request): boolean {
  const origin = headers.get('origin')
  if (!HERE.test(url)) return false
  return !origin || HERE.test(origin) || (origin === 'null' && !new URL(url).pathname.startsWith('/demo'))
}
