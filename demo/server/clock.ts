/*
 * The demo world's own clock. Everything here asks it, and never the machine's: it can be moved on, so that a week of
 * check-ins, a code that runs out or a sale that ends is seen without waiting.
 */

export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

interface Due {
  at: number
  run: () => void
}

/** While time is moved on, people at the backend act as often as they do by themselves, but at most so many times. */
const STRIDE = 5000
const MOST_STRIDES = 500

let ahead = 0
let due: Due[] = []
let alarm: ReturnType<typeof setTimeout> | undefined
const steps: (() => void)[] = []
const followers: ((ahead: number) => void)[] = []

const now = () => Date.now() + ahead

/** What others do while the app only watches: a workshop goes on with its work, a service desk decides. */
export const meanwhile = (step: () => void) => void steps.push(step)

export function letTimePass() {
  for (const step of steps) step()
}

function ring() {
  clearTimeout(alarm)
  for (let next = due[0]; next && next.at <= now(); next = due[0]) {
    due.shift()
    next.run()
  }
  if (!due[0]) return
  alarm = setTimeout(ring, Math.min(due[0].at - now(), 2 ** 31 - 1))
  // Nobody who wants to end waits for it.
  alarm.unref?.()
}

const tell = (difference: number) => {
  for (const follow of followers) follow(difference)
}

export const clock = {
  now,

  /** How far it is ahead of the machine's clock, in milliseconds. */
  ahead: () => ahead,

  /** This moment, or the one so many milliseconds from it, as records keep it: "2026-03-31T02:05:00.000Z". */
  stamp: (milliseconds = 0) => new Date(now() + milliseconds).toISOString(),

  /** Does something when so many milliseconds have passed. Starting afresh forgets it. */
  after(milliseconds: number, run: () => void) {
    due.push({ at: Math.ceil(now() + milliseconds), run })
    due.sort((one, other) => one.at - other.at)
    ring()
  },

  /** Lets time pass at once. Whatever is due in between happens, in its order and at its own time. */
  moveOn(milliseconds: number) {
    const goal = ahead + Math.ceil(milliseconds)
    const stride = Math.max(STRIDE, milliseconds / MOST_STRIDES)
    tell(goal)
    while (ahead < goal) {
      const next = due[0] ? due[0].at - Date.now() : goal
      ahead = Math.max(ahead, Math.min(goal, Math.ceil(ahead + stride), next))
      ring()
      letTimePass()
    }
  },

  /** The machine's time again. Only for a world that starts afresh: what has happened can't lie ahead. */
  startAfresh() {
    clearTimeout(alarm)
    due = []
    ahead = 0
    tell(ahead)
  },

  /** For the phones: they show the same time. */
  onMoved: (follow: (ahead: number) => void) => void followers.push(follow),
}
