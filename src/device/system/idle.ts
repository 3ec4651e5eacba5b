type Task = () => unknown

/** What is wanted sooner comes first: more of the page in front, the pages that lie next, what any page may need. */
const ranks = { page: [] as Task[], next: [] as Task[], later: [] as Task[] }
let isBegun = false
let isBusy = false

/** Frames and touches leave less than this. */
const QUIET = 17
/** So long something may keep moving on the page before the tasks go on beside it. */
const PATIENCE = 3000

function whenQuiet(run: () => void, since = Date.now()) {
  if (typeof globalThis.requestIdleCallback !== 'function') return void setTimeout(run, 100)
  globalThis.requestIdleCallback(
    (moment) => {
      const isQuiet = moment.timeRemaining() > QUIET || Date.now() - since > PATIENCE
      if (isQuiet) run()
      else setTimeout(whenQuiet, 50, run, since)
    },
    { timeout: PATIENCE },
  )
}

function goOn() {
  const tasks = [ranks.page, ranks.next, ranks.later].find(({ length }) => length)
  if (!isBegun || isBusy || !tasks) return
  isBusy = true
  whenQuiet(async () => {
    try {
      await tasks.shift()?.()
    } catch {
      // A download that got lost is asked for again by whoever needs it.
    }
    isBusy = false
    goOn()
  })
}

/**
 * Runs once the first page is there and nothing else happens: one task after another, so that none is in the way.
 * Returns the way to do without it.
 */
export function whenIdle(task: Task, rank: keyof typeof ranks = 'next'): () => void {
  const tasks = ranks[rank]
  tasks.push(task)
  goOn()
  return () => {
    const at = tasks.indexOf(task)
    if (at >= 0) tasks.splice(at, 1)
  }
}

/** The first page is there: what has waited for it may begin. */
export function beginIdleTasks(): void {
  isBegun = true
  goOn()
}
