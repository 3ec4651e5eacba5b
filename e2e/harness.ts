import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'
import { edition } from '@editions'
import type { Browser, BrowserContextOptions } from 'playwright-core'
import { launchBrowser, PHONE } from '../scripts/browser.mjs'
import { freePort, start, stop, waitFor } from '../scripts/processes.mjs'
import { watchRest } from '../scripts/rest.mjs'
import { devServer, PATIENCE, Phone } from './phone'
import { lookBeforeActing } from './rest'

export type { Message, Phone } from './phone'

/** Nobody looks on: pictures stay out, and no time goes into making code fast that soon ends, or into working ahead. */
const UNSEEN = [
  '--blink-settings=imagesEnabled=false',
  '--js-flags=--no-opt --no-maglev --no-script-streaming --single-threaded',
]

let browser: Browser
let seeing: Promise<Browser> | undefined
let backend: ReturnType<typeof start>
let address: string

/** A slower machine shows what a journey only passes by luck: SLOWED=4 npx tsx --test e2e/app/home.test.ts. */
const slowed = Number(process.env.SLOWED ?? 1)

/** A smaller phone shows what is out of reach there: PHONE_SIZE=320x568 node scripts/journeys.mjs e2e/app. */
const [width, height] = (process.env.PHONE_SIZE ?? '').split('x').map(Number)
const SMALL = { width: 360, height: 640 }
/** Every other journey has a small phone, the same ones each time. */
const phoneOf = (name: string) => (width && height ? { width, height } : name.length % 2 ? SMALL : PHONE.viewport)

/** Each process has a browser and a backend of its own, so that several can run side by side. */
before(async () => {
  const starting = launchBrowser({ args: UNSEEN, scrollbars: true })
  // Another file may take the same port at the same moment: then its backend ends at once.
  for (let tries = 0; tries < 5; tries++) {
    const port = await freePort(4400 + Math.floor(Math.random() * 20_000))
    address = `http://localhost:${port}`
    backend = start(process.execPath, ['--import', 'tsx', 'demo/server/start.ts'], {
      env: { ...process.env, PORT: String(port) },
    })
    if (await waitFor(`${address}/demo/outbox`, 60, backend)) break
    stop(backend)
  }
  browser = await starting
})

async function close() {
  await browser?.close()
  await (await seeing)?.close()
  if (backend) stop(backend)
}

let isShared = false
after(() => (isShared ? undefined : close()))

/** For a process that walks the journeys of several files: browser and backend stay until it closes them. */
export function share() {
  isShared = true
  return close
}

interface JourneyOptions {
  /** The home page introduces itself, as it does once on every phone. */
  withTour?: boolean
  /** Another phone than the standard one. */
  viewport?: BrowserContextOptions['viewport']
  withPictures?: boolean
  /** What still has to be mended; until then a failure is shown, but fails nothing. */
  todo?: string
}

const journeys: Promise<void>[] = []
export const finished = () => Promise.all(journeys)

/** One journey through the running app, from a fresh backend and a fresh phone. */
export function journey(
  name: string,
  walk: (phone: Phone) => Promise<void>,
  scenario = 'everyday',
  options: JourneyOptions = {},
) {
  const { todo } = options
  const walkIn = (voice: string) => walkFrom(name, walk, `${scenario}?voice=${voice}`, options)
  const walkWithBoth = async () => {
    // Every other journey begins in the plain voice, the same ones each time.
    const [first = '', second = ''] = name.length % 4 < 2 ? ['plain'] : ['', 'plain']
    await walkIn(first)
    // Where the demo backend gives more reasons than others do, people get there with them and without.
    const { voice } = await (await fetch(`${address}/demo/state`)).json()
    if (voice.differs) await walkIn(second)
  }
  journeys.push(test(name, { timeout: 10 * PATIENCE, todo }, walkWithBoth))
}

/** A journey that shares or keeps a picture. */
export const journeyWithPictures = (name: string, walk: (phone: Phone) => Promise<void>) =>
  journey(name, walk, undefined, { withPictures: true })

async function walkFrom(
  name: string,
  walk: (phone: Phone) => Promise<void>,
  scenario: string,
  { withTour = false, viewport = phoneOf(name), withPictures = false }: JourneyOptions,
) {
  await fetch(`${address}/demo/reset/${scenario}`, { method: 'POST' })
  if (withPictures) seeing ??= launchBrowser({ scrollbars: true })
  const own = (withPictures && (await seeing)) || browser
  const context = await own.newContext({ ...PHONE, viewport })
  context.setDefaultTimeout(PATIENCE)
  await watchRest(context)
  await context.addInitScript({ path: new URL('pressable.js', import.meta.url).pathname })
  // Each journey opens a few pages: to fetch all the others ahead would cost it as much as the rest of the start.
  await context.addInitScript(() => {
    const { connection } = navigator as { connection?: object }
    if (connection) Object.defineProperty(connection, 'saveData', { value: true })
  })
  // What somebody saves meanwhile must not reach into a journey.
  if (devServer) await context.routeWebSocket(/\/hot$/, () => {})
  if (!withTour)
    await context.addInitScript(
      // Pages that the app embeds (documents too) have no storage of their own.
      (key) => globalThis.origin !== 'null' && localStorage?.setItem(key, 'true'),
      `${edition.ApplicationId}:WalkthroughHome`,
    )
  const page = await context.newPage()
  if (slowed > 1) {
    const session = await context.newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowed })
  }
  lookBeforeActing(page)
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(error.message))
  try {
    await walk(new Phone(page, address, errors, withTour))
    assert.deepEqual(errors, [], 'the page threw')
  } catch (error) {
    await page.screenshot({ path: `/tmp/journey-${name.replaceAll(/\W+/g, '-')}.png` }).catch(() => {})
    throw error
  } finally {
    await context.close()
  }
}
