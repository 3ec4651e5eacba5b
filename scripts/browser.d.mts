import type { Browser, BrowserContextOptions } from 'playwright-core'

export const PHONE: BrowserContextOptions
export function ensureChromium(): Promise<boolean>
export function launchBrowser(options?: { args?: string[]; scrollbars?: boolean }): Promise<Browser>
