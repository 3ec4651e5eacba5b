import type { BrowserContext, JSHandle, Page } from 'playwright-core'

export function watchRest(context: BrowserContext): Promise<unknown>
export function atRest(page: Page): Promise<JSHandle>
export function stir(page: Page): Promise<void>
export function drawn(page: Page): Promise<void>
export function loadSignedIn(page: Page, session: unknown, load: () => Promise<unknown>): Promise<void>
