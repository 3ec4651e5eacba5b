import type { BrowserContext, JSHandle, Page } from 'playwright-core'

export function trackActivity(context: BrowserContext): Promise<unknown>
export function waitUntilIdle(page: Page): Promise<JSHandle>
export function markActivity(page: Page): Promise<void>
export function waitUntilDrawn(page: Page): Promise<void>
export function loadSignedIn(page: Page, session: unknown, load: () => Promise<unknown>): Promise<void>
