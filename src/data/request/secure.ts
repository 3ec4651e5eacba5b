import type { Sealed } from '@/data/records/account'
import type { Failure, Reply } from '@/data/records/reply'
import { store } from '@/data/store'
import { consoleWarn } from '@/device/reports/log'
import { crypto } from '@/device/storage/crypto'
import { httpRequest } from '.'
import { FETCHCONFIG } from './config'
import { NETWORK_FAILURE, withoutNulls } from './exchange'
import { httpHeader } from './headers'
import type { RequestOptions } from './types'

export interface SecureConfig {
  /** Encrypts one request's body. */
  key: string
  /** The backend's date, sent back inside the body. */
  date: { timestamp: number }
}

/** What every secure request sends: the encrypted record of the date, the payload and the device. */
export interface SecureRequestBody {
  data: string
}

const CONFIG_PATH = '/api/secure/config'
const CONFIG_NAME = 'secEncConfig'
/** Seconds that a configuration may be used again, by this phone's clock from its arrival on. */
const CONFIG_AGE = 20
const NO_CONFIG: Failure = { status: 0, type: 'encryption', message: NETWORK_FAILURE }

const UNREADABLE: Failure = {
  status: 0,
  type: 'content',
  message: 'Sedang ada gangguan. Silakan coba lagi.',
}

/** The parsed value of a JSON text, or nothing. */
export function safeJsonParse<Value>(text: string): Value | undefined {
  try {
    return JSON.parse(text) as Value
  } catch {
    return undefined
  }
}

/** What the backend sealed, or nothing when it can't be opened. */
export const unseal = <Content>(sealed: Sealed<Content> | null | undefined): Content | undefined =>
  typeof sealed === 'string' && sealed ? safeJsonParse<Content>(crypto.decrypt(sealed)) : undefined

export function openConfig(sealed: unknown): SecureConfig | null {
  const config = unseal(sealed as Sealed<SecureConfig>)
  return config?.key && config.date?.timestamp ? config : null
}

/** Now, in seconds since the epoch. */
export const getLocalTimestamp = () => Math.round(Date.now() / 1000)

/** The configuration of the last secure request, while it is fresh. */
export function getLocalEncConfig(): SecureConfig | null {
  const { response, lastUpdate = 0 } = store.getState().fetch[CONFIG_NAME] ?? {}
  const age = getLocalTimestamp() - Math.round(lastUpdate / 1000)
  return age >= 0 && age <= CONFIG_AGE ? openConfig(response?.data) : null
}

async function fetchConfig(): Promise<SecureConfig> {
  const reply = await httpRequest<string>({
    requestName: CONFIG_NAME,
    saveToredux: true,
    url: FETCHCONFIG.apiUrl.url + CONFIG_PATH,
    fetchOptions: { method: 'get', headers: httpHeader() },
  })
  const config = openConfig(reply.data)
  if (!config) throw { ...NO_CONFIG }
  return config
}

export const getFreshEncConfig = (): Promise<SecureConfig | null> => fetchConfig().catch(() => null)

/** Puts a payload into its envelope. Without a key it fails, and nothing is sent: a payload never leaves in clear. */
export async function createSecureBody(options: RequestOptions, post: unknown): Promise<SecureRequestBody> {
  try {
    const { key, date } = (options.local !== false && getLocalEncConfig()) || (await fetchConfig())
    return { data: await crypto.encryptWithDeviceInfo({ date, post }, key) }
  } catch (error) {
    consoleWarn(`[encryptionService] Error during '${options.requestName}' request:`, error)
    throw error
  }
}

/** The answer with its sealed `data`, or sealed `data.data`, opened. One that can't be opened is a failure. */
export function openReply<Data>(reply: Reply): Reply<Data> {
  const { data } = reply
  const sealed = typeof data === 'string' ? data : data?.data
  if (typeof sealed !== 'string' || !sealed) return reply
  const opened = unseal<Data>(sealed as Sealed<Data>)
  if (opened === undefined) throw { ...UNREADABLE }
  return { ...reply, data: withoutNulls(opened) as Data }
}

type Operation<Body, Answer> = (options: RequestOptions, body: Body) => Promise<Answer>
type Opened<Answer> =
  Answer extends Reply<infer Data> ? Reply<Data extends Sealed<infer Content> ? Content : Data> : never

/**
 * A request whose payload travels in the encrypted envelope, under a key of its own. With `opens` the sealed `data` of
 * the answer arrives opened, else as the backend sent it.
 */
export function createSecureRequest<Body, Answer>(
  operation: Operation<Body, Answer>,
  requestName: string,
  opens: true,
  options?: RequestOptions,
): (payload: Body) => Promise<Opened<Answer>>
export function createSecureRequest<Body, Answer>(
  operation: Operation<Body, Answer>,
  requestName: string,
  opens?: false,
  options?: RequestOptions,
): (payload: Body) => Promise<Answer>
export function createSecureRequest(
  operation: Operation<unknown, Reply>,
  requestName: string,
  opens = false,
  options: RequestOptions = {},
) {
  return async (payload: unknown) => {
    const reply = await operation({ ...options, requestName, local: false }, payload)
    return opens ? openReply(reply) : reply
  }
}
