import { edition } from '@editions'
import { type EndpointName, endpoints } from '@/data/endpoints'
import { type Endpoint, pathOf } from '@/data/endpoints/define'
import { createKey, openRecord, sealRecord } from '@/helpers/envelope'
import { turns } from '../../scripts/jest/turns'
import { openSession, PEOPLE, type PersonName, personById } from '../world/people'
import { app } from './app'
import type { Fields } from './checks'
import { clock, DAY } from './clock'
import { state } from './state'
import './watch'

const KEY = createKey(edition.ApplicationId)

/** Milliseconds until nine in the morning: what happens at the backend differs by day and night, whenever a test runs. */
export const untilNine = () => (((Date.parse('2026-01-01T09:00+07:00') - clock.now()) % DAY) + DAY) % DAY

export interface Answer extends Fields {
  status: number
  msg?: string
  // biome-ignore lint/suspicious/noExplicitAny: each test knows what its own operation answers
  data?: any
}

interface Options {
  token?: string
  suffix?: string
  /** Asked again under the same one, it is the same request. */
  key?: string | false
  /** The phone from which a secure request comes. */
  phone?: string
}

const send = async (path: string, init: RequestInit = {}, token?: string, key?: string | false): Promise<Answer> => {
  const headers = {
    // A form names its own.
    ...(!(init.body instanceof FormData) && { 'content-type': 'application/json' }),
    ...(token && { authorization: `Bearer ${token}` }),
    ...(key && { 'identity-key': key }),
  }
  const answer = await app.fetch(new Request(`http://demo.test${path}`, { ...init, headers }))
  return (await answer.json()) as Answer
}

/** What the app reads of a text that the backend sealed for it. */
export const unseal = <Content>(sealed: unknown) => openRecord<Content>(sealed, KEY)

export interface SecureConfig {
  key: string
  date: { timestamp: number }
}

export const secureConfig = async () =>
  openRecord<SecureConfig>((await send('/api/secure/config')).data, KEY) as SecureConfig

function formOf(body: unknown) {
  const form = new FormData()
  for (const [name, value] of Object.entries(body as Record<string, string>)) form.append(name, value)
  return form
}

/** Asks the backend as the app does, the encrypted envelope included; sealed answers come back opened. */
export async function ask(
  name: EndpointName,
  body: unknown = {},
  { token, suffix = '', key, phone = 'own phone' }: Options = {},
): Promise<Answer> {
  const endpoint = endpoints[name] as Endpoint
  const path = pathOf(name, endpoint) + suffix
  if (endpoint.verb === 'get' || endpoint.verb === 'google') {
    const query = new URLSearchParams(body as Record<string, string>).toString()
    return send(query ? `${path}?${query}` : path, {}, token, key)
  }
  let content = body
  if (endpoint.verb === 'secure') {
    const { key, date } = await secureConfig()
    content = { data: sealRecord({ date, post: body, device: { uniqueId: phone } }, key) }
  }
  const answer = await send(
    path,
    { method: 'POST', body: endpoint.verb === 'upload' ? formOf(body) : JSON.stringify(content) },
    token,
    key,
  )
  return { ...answer, data: openRecord(answer.data, KEY) ?? answer.data }
}

export const post = (path: string, body: string, token?: string) => send(path, { method: 'POST', body }, token)

/** Sends the form on one of the backend's own pages: unless told, with what its address says. */
export function submitPage(address = '', form = address.split('?')[1]) {
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  const page = new URL(address.slice(address.indexOf('/pages/')), 'http://demo.test')
  return app.fetch(new Request(page, { method: 'POST', headers, body: form }))
}

/** A token of a seeded person. */
export function tokenOf(name: PersonName): string {
  const person = personById(PEOPLE[name])
  if (!person) throw new Error(`${name} is gone`)
  return openSession(person)
}

/** The code of the newest message to a number or address. */
export const codeFor = (to: string) => state.outbox.find((message) => message.to === to)?.code ?? ''

const unanswered = new Set<Promise<Response>>()

/** Lets the app's own requests reach this backend inside a test. Gives the requests as they were sent. */
export function connectApp(): Request[] {
  const sent: Request[] = []
  globalThis.fetch = async (address, init) => {
    const request = new Request(address, init)
    sent.push(request.clone())
    const answer = Promise.resolve(app.fetch(request))
    unanswered.add(answer)
    return answer.finally(() => unanswered.delete(answer))
  }
  return sent
}

// What one test has asked for is answered before the next one begins, and so is what the app asks after that.
afterEach(async () => {
  while (unanswered.size) {
    await Promise.allSettled(unanswered)
    await turns()
  }
})

/** Answers that say nothing about what was asked. */
export const DISTURBANCES: [kind: string, answer: () => Response][] = [
  ['a busy gateway', () => Response.json({ message: 'Too Many Requests' }, { status: 429 })],
  ['a refusal of another reason', () => Response.json({ status: 0, msg: 'GANGGUAN', data: { errorType: 'OTHER' } })],
]

/** From now on the operation is answered like this, until what is returned is called. */
export function disturb(operation: EndpointName, answer: () => Response) {
  const ask = globalThis.fetch
  globalThis.fetch = async (address, init) => (String(address).includes(operation) ? answer() : ask(address, init))
  return () => {
    globalThis.fetch = ask
  }
}

/** The backend does what is asked next of an operation, and the app never hears of it. */
export function loseAnswerOf(operation: EndpointName) {
  const ask = globalThis.fetch
  globalThis.fetch = async (address, init) => {
    const answer = await ask(address, init)
    if (!String(address).includes(operation)) return answer
    globalThis.fetch = ask
    throw new TypeError('Failed to fetch')
  }
}
