import type { Locator, Page } from 'playwright-core'
import { waitUntilIdle } from '../scripts/pageIdle.mjs'

interface Prefetcher {
  prefetchNextPages: () => Promise<void>
}

/** Waits until all visible buttons can be pressed, and throws if one stays covered. */
const waitUntilPressable = (page: Page) =>
  page.waitForFunction(() => (globalThis as { isPressable?: () => boolean }).isPressable?.() ?? true, null, {
    polling: 30,
  })

const ACTIONS = ['click', 'dblclick', 'fill', 'press', 'pressSequentially', 'check', 'uncheck', 'selectOption'] as const
type Action = (this: Locator, ...args: unknown[]) => Promise<unknown>

/**
 * Makes every action of a journey wait until the app has finished what the last action started, no matter how the
 * journey finds its elements. Going offline or online waits for that too.
 */
export function waitBeforeActions(page: Page) {
  const locatorPrototype: Record<string, Action> & { isPatched?: true } = Object.getPrototypeOf(page.locator('html'))
  if (!Object.hasOwn(locatorPrototype, 'isPatched'))
    for (const name of ACTIONS) {
      const action = locatorPrototype[name] as Action
      locatorPrototype[name] = async function (...args) {
        await (name === 'click' ? waitUntilPressable : waitUntilIdle)(this.page())
        return action.apply(this, args)
      }
    }
  Object.assign(locatorPrototype, { isPatched: true })

  const context = page.context()
  const setOffline = context.setOffline.bind(context)
  context.setOffline = async (isOffline) => {
    await waitUntilIdle(page)
    if (isOffline) await page.evaluate(() => (globalThis as { rodana?: Prefetcher }).rodana?.prefetchNextPages())
    await setOffline(isOffline)
  }
}
