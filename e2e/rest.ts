import type { BrowserContext, Page } from 'playwright-core'

interface Watched {
  /** Asked once a frame. */
  isAtRest?: () => boolean
  rodana?: { isOpening: () => boolean }
}

/** Runs in each page ahead of the app, and keeps the browser's own functions: a journey may set the clock. */
function watch() {
  const { fetch, setTimeout } = globalThis
  const QUIET_FRAMES = 4
  const out = new Set<object>()
  let quiet = 0
  globalThis.fetch = async (...request) => {
    const question = {}
    out.add(question)
    // Nobody waits for an answer that stays out.
    setTimeout(() => out.delete(question), 5000)
    try {
      return await fetch(...request)
    } finally {
      out.delete(question)
    }
  }
  const watched = globalThis as Watched
  watched.isAtRest = () => {
    quiet = out.size || watched.rodana?.isOpening() ? 0 : quiet + 1
    return quiet > QUIET_FRAMES
  }
}

export const watchRest = (context: BrowserContext) => context.addInitScript(watch)

/**
 * What the last touch set going has come to its end: answers are there, the page that it led to is drawn. Frames are
 * counted, not milliseconds, so a slow machine gets the time that it needs.
 */
export const atRest = (page: Page) =>
  page.waitForFunction(() => (globalThis as Watched).isAtRest?.(), null, { polling: 'raf' })
