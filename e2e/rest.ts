import type { BrowserContext, Locator, Page } from 'playwright-core'

interface Watched {
  /** Of watch.js. */
  journey?: { stir: () => void; isAtRest: () => boolean }
  rodana?: { currentRoute: () => string }
}

export const watchRest = (context: BrowserContext) => context.addInitScript({ path: `${__dirname}/watch.js` })

/** The app has done all that the last touch set going. */
export const atRest = (page: Page) => page.waitForFunction(() => (globalThis as Watched).journey?.isAtRest() ?? true)

/** Something was done to the app other than by finger or key. */
export const stir = (page: Page) => page.evaluate(() => (globalThis as Watched).journey?.stir())

export const routeInFront = (page: Page) => page.evaluate(() => (globalThis as Watched).rodana?.currentRoute())

const ACTS = ['click', 'dblclick', 'fill', 'press', 'pressSequentially', 'check', 'uncheck', 'selectOption'] as const
type Act = (this: Locator, ...given: unknown[]) => Promise<unknown>

/**
 * Whoever uses a phone looks what the last touch has led to before the next one. So does every journey, whichever way it
 * finds the thing to press; and the network comes and goes only between two steps.
 */
export function lookBeforeActing(page: Page) {
  const locators: Record<string, Act> & { looks?: true } = Object.getPrototypeOf(page.locator('html'))
  if (!Object.hasOwn(locators, 'looks'))
    for (const name of ACTS) {
      const act = locators[name] as Act
      locators[name] = async function (...given) {
        await atRest(this.page())
        return act.apply(this, given)
      }
    }
  Object.assign(locators, { looks: true })

  const context = page.context()
  const setOffline = context.setOffline.bind(context)
  context.setOffline = async (isOffline) => {
    await atRest(page)
    await setOffline(isOffline)
  }
}
