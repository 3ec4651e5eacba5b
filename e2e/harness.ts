import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'
import { edition } from '@editions'
import type { Browser, Locator, Page } from 'playwright-core'
import { launchBrowser, PHONE } from '../scripts/browser.mjs'
import { freePort, start, stop, waitFor } from '../scripts/processes.mjs'

export interface Message {
  to: string
  text: string
  channel: string
}

/** What development and test builds offer to scripts. */
interface Handle {
  rodana: {
    open: (name: string, params: object) => void
    signIn: (session: unknown) => Promise<void>
    currentRoute: () => string
    person: () => string | undefined
  }
}

let browser: Browser
let backend: ReturnType<typeof start>
let address: string

/** The app's own dev server may stand in for a finished build: APP_URL=http://localhost:8081. */
const devServer = process.env.APP_URL

/** A slower machine shows what a journey only passes by luck: SLOWED=4 npx tsx --test e2e/app/home.test.ts. */
const slowed = Number(process.env.SLOWED ?? 1)

/** Each file of journeys has a browser and a backend of its own, so that files can run side by side. */
before(async () => {
  const starting = launchBrowser()
  // Another file may take the same port at the same moment: then its backend ends at once.
  for (let tries = 0; tries < 5; tries++) {
    const port = await freePort(4400 + Math.floor(Math.random() * 20_000))
    address = `http://localhost:${port}`
    backend = start('npx', ['tsx', 'demo/server/start.ts'], { env: { ...process.env, PORT: String(port) } })
    if (await waitFor(`${address}/demo/outbox`, 60, backend)) break
    stop(backend)
  }
  browser = await starting
})

after(async () => {
  await browser?.close()
  if (backend) stop(backend)
})

/** What a person does with the phone, in the words on its screen. */
export class Phone {
  constructor(
    readonly page: Page,
    readonly errors: string[],
    readonly withTour = false,
  ) {}

  open(query: Record<string, string> = {}) {
    const url = new URL(devServer ?? address)
    if (devServer) url.searchParams.set('backend', address)
    for (const name in query) url.searchParams.set(name, query[name] ?? '')
    return this.page.goto(url.href, { waitUntil: 'load' })
  }

  backend = (path: string, init?: RequestInit) => fetch(`${address}${path}`, init).then((answer) => answer.json())

  /** The topmost visible thing with this text or label: screens beneath stay mounted. */
  private visible = (found: Locator) => found.filter({ visible: true }).last()

  async tap(name: string | RegExp) {
    const exact = typeof name === 'string'
    const { page } = this
    const found = this.visible(page.getByRole('button', { name, exact }).or(page.getByText(name, { exact })))
    // What opens meanwhile may cover the one that was found first, and hold another one.
    for (let tries = 1; tries < 5; tries++)
      try {
        await found.click({ trial: true, timeout: 3000 })
        break
      } catch {}
    await found.click()
  }

  /** Somebody else's page within the app's. While that one still comes in, it takes no press, nor does its frame. */
  async frame() {
    const frame = this.page.locator('iframe').last()
    await frame.click({ trial: true })
    return frame.contentFrame()
  }

  async fill(label: string | RegExp, value: string) {
    const { page } = this
    await this.visible(page.getByLabel(label).or(page.getByPlaceholder(label))).fill(value)
  }

  /** Takes a row of the list that a field opens. */
  async choose(field: string, option: string) {
    await this.tap(new RegExp(`^${field}`))
    await this.page.getByRole('radio', { name: option, exact: true }).click()
  }

  async sees(text: string | RegExp, timeout = 15_000) {
    await this.visible(this.page.getByText(text)).waitFor({ state: 'visible', timeout })
  }

  /** What is closing may take its time to go. */
  async seesNot(text: string | RegExp) {
    const found = this.page.getByText(text).filter({ visible: true })
    for (let tries = 0; tries < 20; tries++) {
      await this.page.waitForTimeout(300)
      if ((await found.count()) === 0) return
    }
    assert.fail(`"${text}" is still there`)
  }

  /**
   * The browser's back button. The app may keep the page, so there is no arrival to wait for. While the loading overlay
   * is up, the app takes the press and does nothing.
   */
  async back() {
    const overlay = this.page.getByTestId(/^globalLoading_id/).filter({ visible: true })
    for (let quiet = 0, tries = 0; quiet < 3 && tries < 100; tries++) {
      quiet = (await overlay.count()) ? 0 : quiet + 1
      await this.page.waitForTimeout(100)
    }
    await this.page.evaluate(() => history.back())
  }

  type = (text: string) => this.page.keyboard.type(text, { delay: 30 })

  /** The newest code sent to this number or address. */
  async code(to: string): Promise<string> {
    for (let tries = 0; tries < 50; tries++) {
      const outbox: Message[] = await this.backend('/demo/outbox')
      const newest = outbox.find((message) => message.to.endsWith(to.replace(/^0/, '')))
      const code = newest && /\b\d{6}\b/.exec(newest.text)?.[0]
      if (code) return code
      await this.page.waitForTimeout(200)
    }
    throw new Error(`No code was sent to ${to}`)
  }

  /** Types the newest code sent to this number or address into the code field. */
  async enterCode(to: string) {
    await this.sees('Verifikasi Akun Kamu')
    await this.visible(this.page.locator('[autocomplete="one-time-code"]')).fill(await this.code(to))
  }

  /** The home page is open, and it is this person's. */
  async isHome(name: string) {
    await this.page.waitForFunction((person) => {
      const { rodana } = globalThis as never as Partial<Handle>
      return rodana?.currentRoute() === 'Landing' && rodana.person() === person
    }, name)
  }

  /** Somebody elsewhere acts on the newest thing of a group: a button of the demo page. */
  async elsewhere(group: string, action: string) {
    interface Known {
      reachedApps: number
      actions: { title: string; list: { title: string }[] }[]
    }
    let known: Known = await this.backend('/demo/state')
    // What is pushed before the phone has said whose it is reaches nobody.
    for (let tries = 0; tries < 50 && !known.reachedApps; tries++) {
      await this.page.waitForTimeout(200)
      known = await this.backend('/demo/state')
    }
    const title = known.actions.find((one) => one.title === group)?.list[0]?.title
    const body = JSON.stringify({ group, title, action })
    await this.backend('/demo/act', { method: 'POST', headers: { 'content-type': 'application/json' }, body })
  }

  /** Opens a page whose way there is another feature's. */
  async openPage(name: string, params: object = {}) {
    await this.page.evaluate(([page, given]) => (globalThis as never as Handle).rodana.open(page, given), [
      name,
      params,
    ] as const)
  }

  /** Opens the app on the phone of a seeded person who has signed in before: 'budi', 'sari' ... */
  async openAs(person: string) {
    await this.open()
    const isReady = () => this.page.waitForFunction(() => (globalThis as never as Handle).rodana, null)
    await isReady()
    const session = await this.backend(`/demo/session/${person}`, { method: 'POST' })
    await this.page.evaluate((given) => (globalThis as never as Handle).rodana.signIn(given), session)
    await this.open()
    await this.sees('Beranda')
  }

  /** From here on, whatever comes up by itself is put aside. A journey about such offers goes in with `openAs`. */
  async declineOffers() {
    const { page } = this
    for (const [title, no] of [
      ['Ada Motor di Akun Kamu', 'Lewati'],
      ['Yuk! Aktifkan Pengingat Angsuranmu', 'NANTI DULU'],
      ['Lengkapi Profil!', 'Tidak, nanti saja'],
    ] as const)
      await page.addLocatorHandler(page.getByText(title), async () => {
        const decline = page.getByText(no, { exact: true }).last()
        // An offer may leave by itself, with the page that it lay on.
        await decline.click({ timeout: 3000 }).catch(() => undefined)
      })
  }

  async signIn(phone: string, password = 'Rodana123') {
    if (!this.withTour) await this.declineOffers()
    await this.open()
    await this.tap('Lewati')
    await this.fill(/Email\/No\. Handphone/i, phone)
    await this.fill(/Password/i, password)
    await this.tap('Masuk')
  }
}

interface JourneyOptions {
  /** The home page introduces itself, as it does once on every phone. */
  withTour?: boolean
  /** What still has to be mended; until then a failure is shown, but fails nothing. */
  todo?: string
}

/** One journey through the running app, from a fresh backend and a fresh phone. */
export const journey = (
  name: string,
  walk: (phone: Phone) => Promise<void>,
  scenario = 'everyday',
  { withTour = false, todo }: JourneyOptions = {},
) =>
  test(name, { timeout: 360_000, todo }, async () => {
    // A busy machine gets a second try, and says so.
    try {
      await walkOnce(name, walk, scenario, withTour)
    } catch (error) {
      if (!process.env.CI) throw error
      console.log(`Once more: ${name}\n${error}`)
      await walkOnce(name, walk, scenario, withTour)
    }
  })

async function walkOnce(name: string, walk: (phone: Phone) => Promise<void>, scenario: string, withTour: boolean) {
  await fetch(`${address}/demo/reset/${scenario}`, { method: 'POST' })
  const context = await browser.newContext(PHONE)
  context.setDefaultTimeout(15_000)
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
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(error.message))
  try {
    await walk(new Phone(page, errors, withTour))
    assert.deepEqual(errors, [], 'the page threw')
  } catch (error) {
    await page.screenshot({ path: `/tmp/journey-${name.replaceAll(/\W+/g, '-')}.png` }).catch(() => {})
    throw error
  } finally {
    await context.close()
  }
}
