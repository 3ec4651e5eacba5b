// Runs in each page ahead of the app, and keeps the browser's own functions: a journey may set the clock.
{
  const { fetch, setTimeout, clearTimeout } = globalThis
  const QUIET_TURNS = 5
  /** Questions without an answer yet, and what waits for the end of somebody's typing. */
  const out = new Set()
  let quiet = 0
  let hasTyped = false

  /** What a journey itself keeps from being answered: nobody waits for that. */
  const held = []

  const addressOf = ([input]) => new URL(input.url ?? input, document.baseURI)
  /** The demo backend answers, however slow the machine, or the app gives up. */
  const isBackend = (request) => addressOf(request).hostname === new URL(document.baseURI).hostname

  globalThis.fetch = async (...request) => {
    const question = {}
    const end = () => out.delete(question)
    if (!held.some((path) => addressOf(request).pathname.startsWith(path))) out.add(question)
    // A network may swallow what is meant for others.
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
      out.delete(timer)
      run(...values)
    }, pause)
    out.add(timer)
    return timer
  }
  globalThis.clearTimeout = (timer) => {
    out.delete(timer)
    clearTimeout(timer)
  }

  const isBusy = () => out.size > 0 || Boolean(globalThis.rodana?.isOpening())
  const count = () => {
    quiet = isBusy() ? 0 : quiet + 1
    hasTyped = false
    setTimeout(count, 16)
  }
  count()

  const stir = () => {
    quiet = 0
  }
  for (const touch of ['pointerdown', 'pointerup', 'click', 'keydown', 'input', 'popstate'])
    addEventListener(touch, stir, true)
  const typed = () => {
    hasTyped = true
  }
  addEventListener('input', typed, true)

  /**
   * What the last touch set going has come to its end: answers are there, the page that it led to is drawn. The turns
   * that the app leaves free are counted, not milliseconds, so a slow machine gets the time that it needs.
   */
  globalThis.journey = { stir, hold: (path) => held.push(path), isAtRest: () => !isBusy() && quiet > QUIET_TURNS }
}
