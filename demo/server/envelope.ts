import { randomBytes } from 'node:crypto'
import type { Sealed } from '@/data/records/account'
import { createKey, keyIdOf, openRecord, type SecureContent, sealRecord } from '@/helpers/envelope'
import { editionOf } from '../app/edition'
import { type Fields, isRecord, text } from './checks'
import { clock } from './clock'
import { refuse } from './define'
import { remember } from './state'

interface IssuedKey {
  key: string
  timestamp: number
  /** Every text that was opened with the key: none is accepted twice. */
  used: Set<string>
}

const memory = remember({
  secureKeys: () => new Map<string, IssuedKey>(),
})

/** The app keeps a configuration for 20 seconds; the rest is for slow networks. */
const KEY_SECONDS = 120

const now = () => Math.round(clock.now() / 1000)

/** Every edition deciphers answers with the key of its own application id. */
const answerKey = (headers: Headers) => createKey(editionOf(headers).ApplicationId)

export const sealFor = <Content>(headers: Headers, content: Content) =>
  sealRecord(content, answerKey(headers)) as Sealed<Content>

export function issueSecureConfig(headers: Headers): string {
  const timestamp = now()
  for (const [id, issued] of memory.secureKeys)
    if (timestamp - issued.timestamp > KEY_SECONDS) memory.secureKeys.delete(id)

  const id = randomBytes(8).toString('hex')
  const key = `${id}.${randomBytes(32).toString('hex')}`
  memory.secureKeys.set(id, { key, timestamp, used: new Set() })
  return sealFor(headers, { key, date: { timestamp } })
}

/** What the app sent, and the phone that it names inside its envelope. */
export interface Received {
  body: Fields
  phone?: string
}

/** Takes a secure request's content out of its envelope. Clear, stale, altered or repeated bodies are refused. */
export function openSecureBody({ data }: Fields): Received {
  const issued = typeof data === 'string' ? memory.secureKeys.get(keyIdOf(data) ?? '') : undefined
  const content = issued && openRecord<SecureContent>(data, issued.key)
  const date = content?.date as { timestamp?: unknown } | undefined
  const fresh = issued && now() - issued.timestamp <= KEY_SECONDS && date?.timestamp === issued.timestamp
  if (!issued || !fresh || issued.used.has(data as string))
    throw refuse('Sedang ada gangguan. Silakan coba lagi.', { title: 'Terjadi Kesalahan' })
  issued.used.add(data as string)
  return { body: isRecord(content?.post) ? content.post : {}, phone: text(content?.device?.uniqueId) || undefined }
}
