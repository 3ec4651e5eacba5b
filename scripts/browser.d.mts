import type { Browser, BrowserContextOptions } from 'playwright-core'

export const PHONE: BrowserContextOptions
export function findChromium(): string | undefined
export function ensureChromium(): string | undefined
export function launchBrowser(options?: { args?: string[] }): Promise<Browser>
