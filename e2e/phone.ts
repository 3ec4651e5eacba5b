import assert from 'node:assert/strict'
import type { Locator, Page } from 'playwright-core'
import type { EndpointName } from '@/data/endpoints'
import { keepTogether } from '@/helpers/texts'
import { atRest, loadSignedIn, stir } from '../scripts/rest.mjs'

export interface Message {
  to: string
  text: string
  channel: string
}

/** A push message: what it says, and what it does in the app. Without `type` it opens the page that it names. */
interface PushMessage {
  title?: string
  body?: string
  type?: 'popup' | 'modal' | 'countdown'
  navigate?: string
  navigateParams?: object
  [more: string]: unknown
}

/** What development and test builds offer to scripts. */
interface Handle {
  rodana: {
    open: (name: string, params: object) => void
    currentRoute: () => string
    person: () => string | undefined
  }
}

/** The app's own dev server may stand in for a finished build: APP_URL=http://localhost:8081. */
export const devServer = process.env.APP_URL

/** It only ends what will never come. */
export const PATIENCE = process.env.BUSY_MACHINE ? 180_000 : 20_000

/** Asks until the answer is yes. */
async function until<Answer>(ask: () => Promise<Answer>, failure: string) {
  for (const end = Date.now() + PATIENCE; ; ) {
    const answer = await ask()
    if (answer) return answer
    assert(Date.now() < end, failure)
    await new Promise((resolve) => setTimeout(resolve, 50))
  }
}

/** A press that may be too early; a button that nobody can press is told at once. */
const tries = (press: Promise<void>) =>
  press.then(
    () => true,
    (error: Error) => {
      if (error.message.includes("can't be pressed")) throw error
      return false
    },
  )

/** What keeps two words on one line is nothing to read. */
const asRead = (text: string | RegExp) =>
  typeof text === 'string' ? keepTogether(text) : new RegExp(text.source.replaceAll(' ', '\\s'), text.flags)

/** What a person does with the phone, in the words on its screen. */
export class Phone {
  private messages = 0

  constructor(
    readonly page: Page,
    /** Of the demo backend. */
    private readonly address: string,
    readonly errors: string[],
    readonly withTour = false,
  ) {
    page.on('websocket', (socket) => {
      if (socket.url().includes('/demo/push')) socket.on('framereceived', () => this.messages++)
    })
  }

  open(query: Record<string, string> = {}) {
    const url = new URL(devServer ?? this.address)
    if (devServer) url.searchParams.set('backend', this.address)
    for (const name in query) url.searchParams.set(name, query[name] ?? '')
    return this.page.goto(url.href)
  }

  backend = (path: string, init?: RequestInit) => fetch(`${this.address}${path}`, init).then((answer) => answer.json())

  /** Changes something at the backend: what the last touch asks of it has got there by then. */
  async post(path: string, body: object = {}) {
    await this.rest()
    return this.backend(path, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    })
  }

  /** From here on this operation of the backend fails, hangs or answers slowly; without a kind it works again. */
  fault = (operation: string, kind?: 'fail' | 'hang' | 'slow') => this.post('/demo/faults', { operation, fault: kind })

  /** The answers of this operation stay out until they are let go by what this gives. */
  async hold(operation: string) {
    const { page } = this
    const path = `/api/${operation}`
    const hold = (held: string) =>
      (globalThis as unknown as { journey?: { hold: (path: string) => void } }).journey?.hold(held)
    await page.addInitScript(hold, path)
    await page.evaluate(hold, path)
    let letGo = () => {}
    const free = new Promise<void>((resolve) => {
      letGo = resolve
    })
    await page.route(`**${path}*`, (route) => free.then(() => route.continue()))
    return letGo
  }

  /** So many seconds later, for the phone and for everybody else: what was due by then has happened. */
  async later(seconds: number) {
    const { ahead } = await this.post('/demo/clock', { seconds })
    await this.page.waitForFunction((moment) => Date.now() >= moment, Date.now() + ahead)
    await stir(this.page)
    await this.rest()
  }

  /** The topmost visible thing with this text or label: screens beneath stay mounted. */
  private visible = (found: Locator) => found.filter({ visible: true }).last()

  /** As `visible`, once nothing comes in any more that may cover it and hold another one. */
  private async within(found: Locator) {
    const thing = this.visible(found)
    await until(() => tries(thing.click({ trial: true, timeout: 3000 })), `${found} is not there, or stays covered`)
    return thing
  }

  /** The app has done all that the last touch set going. */
  rest = () => atRest(this.page)

  async tap(name: string | RegExp) {
    const exact = typeof name === 'string'
    const { page } = this
    const found = await this.within(
      page.getByRole('button', { name: asRead(name), exact }).or(page.getByText(asRead(name), { exact })),
    )
    await found.click()
  }

  /** Presses "Coba Lagi" where something couldn't be loaded, unless the app has asked for it by itself meanwhile. */
  async tryAgain() {
    await this.rest()
    const button = this.visible(this.page.getByText('Coba Lagi', { exact: true }))
    const isDone = async () => !(await button.isVisible()) || tries(button.click({ timeout: 3000 }))
    await until(isDone, '"Coba Lagi" is out of reach')
  }

  /** Somebody else's page within the app's. While that one still comes in, it takes no press, nor does its frame. */
  async frame() {
    const frame = this.page.locator('iframe').last()
    const inner = frame.contentFrame()
    await this.rest()
    // A click on trial would press what lies in the middle of that page.
    const isReached = async () => {
      await frame.hover()
      return (await inner.locator('html:hover').count()) > 0
    }
    await until(isReached, 'The page within takes no press')
    return inner
  }

  private field = (label: string | RegExp) =>
    this.within(this.page.getByLabel(label).or(this.page.getByPlaceholder(label)))

  /** All at once, as the browser fills in what it remembers. */
  async fill(label: string | RegExp, value: string) {
    await (await this.field(label)).fill(value)
  }

  /**
   * Key by key, in place of what the field holds: masks and limits see each key. `after` keeps what is there and goes on
   * behind this piece of it: `write('Nomor', '5', { after: '081' })`.
   */
  async write(label: string | RegExp, text: string, { after }: { after?: string } = {}) {
    const field = await this.field(label)
    await field.click()
    if (after === undefined) await field.selectText()
    else {
      const value = await field.inputValue()
      const at = value.indexOf(after) + after.length
      assert(value.includes(after), `"${value}" has no "${after}"`)
      await field.evaluate((input: HTMLInputElement, place) => input.setSelectionRange(place, place), at)
    }
    if (text) await this.type(text)
  }

  /** Takes a row of the list that a field opens. */
  async choose(field: string, option: string) {
    await this.tap(new RegExp(`^${field}`))
    await this.page.getByRole('radio', { name: option, exact: true }).click()
  }

  private route = () => this.page.evaluate(() => (globalThis as never as Partial<Handle>).rodana?.currentRoute())

  /** What stands on a page that gives way to another one at this moment doesn't count. */
  async sees(text: string | RegExp, timeout?: number) {
    const found = this.visible(this.page.getByText(asRead(text)))
    for (let page: string | undefined, next: string | undefined = ''; page !== next; ) {
      await found.waitFor({ state: 'visible', timeout })
      page = await this.route()
      await this.rest()
      next = await this.route()
    }
  }

  /** Turns the wheel over the middle of the page, however large the phone. */
  async scroll(across: number, down: number) {
    const { page } = this
    // An offer may have come up meanwhile: unlike the wheel, this puts it aside.
    await page.locator('body').hover()
    await page.mouse.wheel(across, down)
    await stir(page)
    await this.rest()
  }

  /** Lists and sections are built as somebody comes near. */
  async scrollTo(text: string) {
    const found = this.page.getByText(asRead(text), { exact: true }).filter({ visible: true }).last()
    let steps = 0
    const comesNear = async () => {
      // A list that was at its end before it was drawn goes on with the next movement: people go up a little, and down again.
      await this.scroll(0, ++steps % 4 ? 500 : -100)
      return (await found.count()) > 0
    }
    if (!(await found.count())) await until(comesNear, `"${text}" does not come`)
    await found.scrollIntoViewIfNeeded()
  }

  /** What is closing may take its time to go. */
  async seesNot(text: string | RegExp) {
    await this.rest()
    const found = this.page.getByText(asRead(text)).filter({ visible: true })
    await until(async () => (await found.count()) === 0, `"${text}" is still there`)
  }

  /** The browser's back button. While the loading overlay is up, the app takes the press and does nothing. */
  async back() {
    await this.rest()
    await this.page
      .getByTestId(/^globalLoading_id/)
      .first()
      .waitFor({ state: 'detached' })
    const press = () =>
      new Promise((pressed) => {
        addEventListener('popstate', pressed, { once: true })
        history.back()
      })
    // A press that leads out of the app takes its page away.
    await this.page.evaluate(press).catch(() => undefined)
    await this.rest()
  }

  type = (text: string) => this.page.keyboard.type(text, { delay: 30 })

  /** The newest code sent to this number or address. */
  async code(to: string): Promise<string> {
    const newestCode = async () => {
      const outbox: Message[] = await this.backend('/demo/outbox')
      const newest = outbox.find((message) => message.to.endsWith(to.replace(/^0/, '')))
      return newest && /\b\d{6}\b/.exec(newest.text)?.[0]
    }
    return until(newestCode, `No code was sent to ${to}`)
  }

  /** The backend does what is asked next of an operation, and the app never hears of it. */
  async loseAnswerOf(operation: EndpointName) {
    await this.page.route(`**/api/${operation}`, (route) => route.fetch().then(() => route.abort()), { times: 1 })
  }

  /** Types the newest code sent to this number or address into the code field. */
  async enterCode(to: string) {
    await this.sees('Verifikasi Akun Kamu')
    await this.visible(this.page.locator('[autocomplete="one-time-code"]')).fill(await this.code(to))
  }

  /** This page is open. */
  isAt = (route: string | RegExp) =>
    this.page.waitForFunction(
      (name) => new RegExp(name).test((globalThis as never as Handle).rodana.currentRoute()),
      typeof route === 'string' ? `^${route}$` : route.source,
    )

  /** The home page is open, and it is this person's. */
  async isHome(name: string) {
    await this.page.waitForFunction((person) => {
      const { rodana } = globalThis as never as Partial<Handle>
      return rodana?.currentRoute() === 'Landing' && rodana.person() === person
    }, name)
  }

  /** The app listens, and the backend knows whose phone it is, if anybody's: what is sent before that is lost. */
  async isReached() {
    const person = await this.page.evaluate(() => (globalThis as never as Partial<Handle>).rodana?.person())
    const apps = person ? 'reachedApps' : 'openApps'
    await until(async () => (await this.backend('/demo/state'))[apps], 'The backend does not reach the phone')
  }

  /** A message comes in while somebody is on a page. One that names a page opens it over the present one. */
  async push({ title = 'Kabar', body = 'Ada yang baru', ...data }: PushMessage) {
    await this.rest()
    await this.isReached()
    const before = this.messages
    await this.post('/demo/push', { title, body, data })
    await until(async () => this.messages > before, 'The message did not arrive')
    await stir(this.page)
    await this.rest()
  }

  /** Somebody elsewhere acts on the newest thing of a group: a button of the demo page. */
  async elsewhere(group: string, action: string) {
    interface Known {
      actions: { title: string; list: { title: string }[] }[]
    }
    // What is pushed before the phone has said whose it is reaches nobody.
    await this.isReached()
    const known: Known = await this.backend('/demo/state')
    const title = known.actions.find((one) => one.title === group)?.list[0]?.title
    await this.post('/demo/act', { group, title, action })
  }

  /** Opens a page whose way there is another feature's, and waits for it or for the one that it leads on to. */
  async openPage(name: string, params: object = {}) {
    await this.rest()
    await this.page.evaluate(([page, given]) => (globalThis as never as Handle).rodana.open(page, given), [
      name,
      params,
    ] as const)
    await stir(this.page)
    await this.rest()
  }

  /** Opens the app on the phone of a seeded person who has signed in before: 'budi', 'sari' ... */
  async openAs(person: string) {
    const session = await this.backend(`/demo/session/${person}`, { method: 'POST' })
    await loadSignedIn(this.page, session, () => this.open())
    await this.page.waitForFunction(() => {
      const { rodana } = globalThis as never as Partial<Handle>
      return rodana?.person() && rodana.currentRoute()
    })
    await this.rest()
  }

  /** From here on, whatever comes up by itself is put aside. A journey about such offers goes in with `openAs`. */
  async declineOffers() {
    const { page } = this
    for (const [title, no] of [
      ['Ada Motor di Akun Kamu', 'Lewati'],
      ['Yuk! Aktifkan Pengingat Angsuranmu', 'NANTI DULU'],
      ['Lengkapi Profil!', 'Tidak, nanti saja'],
    ] as const)
      await page.addLocatorHandler(page.getByText(title), async (offer) => {
        const decline = page.getByText(no, { exact: true }).last()
        // It may leave by itself, with the page that it lay on.
        for (await this.rest(); await offer.isVisible(); await this.rest())
          await tries(decline.click({ timeout: 3000 }))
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
