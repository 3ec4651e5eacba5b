// Runs in each page before the app. Keeps the browser's own functions, as a journey may replace them to set the clock.
{
  const { fetch, setTimeout, clearTimeout } = globalThis
  const QUIET_TURNS = 5
  /** Requests without an answer yet, and timers that wait until the user has stopped typing. */
  const pending = new Set()
  let idleTurns = 0
  let hasTyped = false

  /** Paths whose requests a journey holds back. They don't count as pending. */
  const heldPaths = []

  const urlOf = ([input]) => new URL(input.url ?? input, document.baseURI)
  /** Whether a request goes to the demo backend. These always end: with an answer, or with the app's own timeout. */
  const isBackend = (request) => urlOf(request).hostname === new URL(document.baseURI).hostname

  globalThis.fetch = async (...request) => {
    const token = {}
    const end = () => pending.delete(token)
    if (!heldPaths.some((path) => urlOf(request).pathname.startsWith(path))) pending.add(token)
    // Requests to other servers may never end, so they count as pending for 15 seconds at most.
    if (!isBackend(request)) setTimeout(end, 15_000)
    try {
      const answer = await fetch(...request)
      answer.clone().arrayBuffer().then(end, end)
      return answer
    } catch (error) {
      end()
      throw error
    }
  }

  globalThis.setTimeout = (run, pause, ...values) => {
    if (!hasTyped || !(pause <= 1000)) return setTimeout(run, pause, ...values)
    const timer = setTimeout(() => {
      pending.delete(timer)
      run(...values)
    }, pause)
    pending.add(timer)
    return timer
  }
  globalThis.clearTimeout = (timer) => {
    pending.delete(timer)
    clearTimeout(timer)
  }

  const isBusy = () => pending.size > 0 || Boolean(globalThis.rodana?.isOpening())
  const countIdleTurns = () => {
    idleTurns = isBusy() ? 0 : idleTurns + 1
    hasTyped = false
    setTimeout(countIdleTurns, 16)
  }
  countIdleTurns()

  const markActivity = () => {
    idleTurns = 0
  }
  for (const eventType of ['pointerdown', 'pointerup', 'click', 'keydown', 'input', 'popstate'])
    addEventListener(eventType, markActivity, true)
  const onInput = () => {
    hasTyped = true
  }
  addEventListener('input', onInput, true)

  /**
   * `isIdle` returns whether everything that the last input started has finished: requests are answered, and the page
   * that follows is rendered. It counts idle turns of the event loop, not milliseconds, so a slow machine gets the time
   * that it needs.
   */
  const isIdle = () => !isBusy() && idleTurns > QUIET_TURNS
  const hold = (path) => heldPaths.push(path)
  globalThis.journey = { markActivity, hold, isIdle }
  // The old names, for tools outside this repository.
  Object.assign(globalThis.journey, { stir: markActivity, isAtRest: isIdle })
}
