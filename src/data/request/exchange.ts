import { timeoutOf } from '@/data/blocking'
import type { Failure, Reply } from '@/data/records/reply'
import { mockTable } from '@/device/system/build'
import { nextTask } from '@/device/system/nextTask'
import { compareClock } from '@/helpers/clock'
import { isEmpty } from '@/helpers/lists'
import { normalizeBoolean } from '@/helpers/params'
import type { HttpRequest } from './types'

const MOCK_DELAY = 5000
/** Characters. A larger answer is no answer of this backend, and reading it would stop the app for seconds. */
const LONGEST_ANSWER = 10_000_000

export const NETWORK_FAILURE = 'Terjadi kesalahan jaringan, silakan coba beberapa saat lagi.'
const TOO_LATE = 'Oops kami gagal menyambungkan, silakan coba kembali'

export const networkFailure = (fields: Failure = {}): Failure => ({
  ...fields,
  message: NETWORK_FAILURE,
  msg: NETWORK_FAILURE,
})

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** A text, or a list that starts with one: the two forms in which the backend words a message. */
const isMessage = (value: unknown): value is string | string[] =>
  Array.isArray(value) ? isMessage(value[0]) && !Array.isArray(value[0]) : typeof value === 'string' && value !== ''

/** Rejects when the exchange takes too long. */
function httpTimeout<Result>(time: number | undefined, pending: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject({ type: 'timeout', message: TOO_LATE }), time || timeoutOf())
    pending.then(resolve, reject).finally(() => clearTimeout(timer))
  })
}

async function readText(response: Response): Promise<string> {
  if (Number(response.headers.get('content-length')) > LONGEST_ANSWER) throw networkFailure({ type: 'too-long' })
  const text = await response.text().catch(() => {
    throw networkFailure()
  })
  if (text.length > LONGEST_ANSWER) throw networkFailure({ type: 'too-long' })
  return text
}

/** The record that an answer is; some write its `status` as text. */
function parse(text: string): Record<string, unknown> | undefined {
  try {
    const body = JSON.parse(text)
    if (!isRecord(body)) return undefined
    const { status } = body
    return typeof status === 'string' && /^-?\d+$/.test(status) ? { ...body, status: Number(status) } : body
  } catch {
    return undefined
  }
}

/**
 * The backend says null of whatever it doesn't have. In the app that is absent like anything it leaves out, so that
 * defaults stand in for both. A list is as long as what is in it; only in a row of plain values within another list, such
 * as the seats of a bus, each has its place, and a gap keeps its own.
 */
export function withoutNulls<Value>(value: Value, isRow = false): Value | undefined {
  if (value === null) return undefined
  if (Array.isArray(value)) {
    if (isRow && typeof value.find((item) => item !== null) !== 'object') return value
    let length = 0
    for (const item of value) if (item !== null) value[length++] = withoutNulls(item, true)
    value.length = length
  } else if (isRecord(value)) {
    for (const name in value) {
      if (value[name] === null) delete value[name]
      else value[name as keyof typeof value] = withoutNulls(value[name]) as never
    }
  }
  return value
}

/** The first complaint of a refusal that lists them by form field. */
const complaint = (value: unknown) => (isRecord(value) ? Object.values(value).find(isMessage) : undefined)

/** What an answer says in one place, its readers find in `message` and in `msg`. */
function withWords(body: Record<string, unknown>, otherwise?: string) {
  const words = [body.error_message, body.message, body.msg]
  const [text] = [...words, ...words.map(complaint)].filter(isMessage).flat()
  return { ...body, message: text ?? otherwise, msg: isEmpty(body.msg) ? text : (body.msg as string) }
}

/** The failure record of a refused request: whatever the backend sent along, and a message that can be shown. */
const refusal = (body: Record<string, unknown>): Failure => ({
  ...withWords(body, NETWORK_FAILURE),
  // Below 0 the `status` speaks of the session, or of everything.
  isRefusal: !(Number(body.status) < 0),
})

/** HTTP's own ways to say no: any words that come along are the backend's. */
const REFUSALS = [400, 404, 409, 422]
/** As from 500 on, these say nothing about what was asked for. */
const DISTURBANCES = [408, 425, 429]

async function httpError(response: Response): Promise<Failure> {
  const { status, type } = response
  const body = parse(await readText(response).catch(() => '')) ?? {}
  const isRefusal = REFUSALS.includes(status)
  // Without a word of the backend's own it is something on the way that speaks, and "Bad Gateway" helps no reader.
  const own = [body.status, body.error_message, body.msg, isRefusal ? body.message : undefined]
  if (own.every((word) => word === undefined)) return networkFailure({ ...body, status, type })
  // Only a message of the backend's own makes its `status` count, and with it the end of the session.
  const failure = isMessage(body.error_message)
    ? refusal({ ...body, msg: undefined })
    : { ...refusal(body), status, isRefusal }
  return status >= 500 || DISTURBANCES.includes(status) ? { ...failure, isRefusal: false, type } : failure
}

/** Reads an answer that arrived as it should: HTTP 2xx with a JSON record. Everything else is a failure record. */
async function checkStatus(response: Response): Promise<Record<string, unknown>> {
  const { status } = response
  if (status < 200 || status > 299) throw await httpError(response)
  const contentType = response.headers.get('content-type') ?? ''
  // A page instead of an answer comes from something on the way: a hotspot's login, a proxy, a gateway in trouble.
  if (contentType.includes('text/html')) throw networkFailure({ status: 0, type: 'content-type' })
  if (!contentType.includes('application/json')) throw networkFailure({ status, type: 'content-type' })
  const body = parse(await readText(response))
  if (!body) throw networkFailure({ status: 0, type: 'content' })
  const { status: outcome = 1, ...content } = body
  return { ...withoutNulls(content), status: outcome }
}

/** The outside map and news services say "OK" in words. */
const SUCCESS_WORDS = ['OK', 'ok', 'ZERO_RESULTS']

/** Some refusals come in the dress of an answer: `is_error`. */
const isSuccess = ({ status, error_message, is_error }: Record<string, unknown>) =>
  !normalizeBoolean(is_error) &&
  isEmpty(error_message || null) &&
  (SUCCESS_WORDS.includes(status as string) || Number(status) >= 1)

async function mock(path: string): Promise<Reply> {
  await new Promise((resolve) => setTimeout(resolve, MOCK_DELAY))
  const entry = mockTable[path] as Reply | undefined
  if (!entry) return { status: 1, msg: 'data not set', data: null }
  if (entry.status) return entry
  throw entry
}

async function exchange({ url, fetchOptions }: HttpRequest, signal: AbortSignal) {
  let response: Response
  await nextTask()
  try {
    // The date of a stored answer would take the app's clock back.
    response = await fetch(url, { ...fetchOptions, cache: 'no-store', signal })
  } catch {
    throw networkFailure()
  }
  compareClock(response.headers.get('date'))
  return checkStatus(response)
}

/** One exchange with the backend: the answer, or a failure record that always has a message to show. */
export async function httpFetch(request: HttpRequest): Promise<Reply> {
  if (request.fake && request.path) return mock(request.path)
  const line = new AbortController()
  const reply = await httpTimeout(timeoutOf(request), exchange(request, line.signal)).catch((failure) => {
    // There are only a few lines to one backend: those that hang would keep every later request waiting.
    line.abort()
    throw { ...failure, no: request.no }
  })
  if (!isSuccess(reply)) throw { ...refusal(reply), no: request.no }
  if (request.onlyAsks && isRecord(reply.data) && isEmpty(reply.data)) delete reply.data
  return withWords(reply) as unknown as Reply
}
