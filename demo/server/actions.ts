import { timeNow } from '../world/days'
import { clock, HOUR, meanwhile } from './clock'

interface Action {
  /** What its button says. */
  label: string
  run: () => void
  /** So many milliseconds later it happens by itself: the button only hurries it. Without, only somebody outside can. */
  after?: number
}

/** Something in the demo world that waits for others: a dealer, an insurer, a mechanic. */
export interface Item {
  title: string
  about: string
  /** Since when it waits; unless told, since it was first seen with these buttons. */
  since?: string
  actions: Action[]
}

const groups = new Map<string, () => Item[]>()

/**
 * What others do next, in time and as buttons on the demo page:
 * `actions('Claims', () => [{ title, about, actions: [{ label: 'Approve', after: DAY, run }] }])`
 */
export const actions = (title: string, list: () => Item[]) => groups.set(title, list)

/** Whoever takes hours over something works by day. */
const isAsleep = (after: number) => after >= 2 * HOUR && (timeNow() < '08:00' || timeNow() >= '20:00')

/** When each next step was first seen. */
let seen = new Map<string, number>()

function goOn() {
  const still: typeof seen = new Map()
  for (const [group, list] of groups)
    for (const { title, since, actions } of list()) {
      const next = actions.find(({ after }) => after !== undefined)
      if (!next) continue
      const { after = 0 } = next
      const key = [group, title, next.label].join('\n')
      const begun = since ? Date.parse(since) : (seen.get(key) ?? clock.now())
      // What came before it may have changed it.
      if (clock.now() - begun >= after && !isAsleep(after)) runAction(group, title, next.label)
      else still.set(key, begun)
    }
  seen = still
}

meanwhile(goOn)
// What is there when time is moved on has all of that time.
clock.onMoved((ahead) => (ahead ? goOn() : seen.clear()))

export const allActions = () =>
  [...groups].map(([title, list]) => ({
    title,
    list: list().map((item) => ({ ...item, actions: item.actions.map(({ label }) => label) })),
  }))

/** Presses a button, if it is still there. */
export function runAction(group: string, title: string, label: string): boolean {
  const item = groups
    .get(group)?.()
    .find((known) => known.title === title)
  const action = item?.actions.find((known) => known.label === label)
  action?.run()
  return Boolean(action)
}
