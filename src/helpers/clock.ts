/*
 * People set their phone's clock by hand, and the backend's word counts: what it names is compared with its own time.
 */

/** An answer may be on its way for a while; less than this says nothing about the clock. */
const ON_ITS_WAY = 30_000

/** How far the phone's clock is ahead of the backend's, in milliseconds. */
let ahead = 0

/** What an answer's date tells. */
export function compareClock(date: string | null) {
  const difference = Date.now() - Date.parse(date ?? '')
  if (!Number.isNaN(difference)) ahead = Math.abs(difference) > ON_ITS_WAY ? difference : 0
}

/** The time at the backend. */
export const now = () => Date.now() - ahead

/** The same moment on this phone's clock, to which countdowns run. */
export const onThisPhone = (moment: number) => moment + ahead
