import { gcm } from '@noble/ciphers/aes.js'
import { sha256 } from '@noble/hashes/sha2.js'
import { base64, hex, utf8 } from '@scure/base'

/*
 * The scheme that the app and its backend share: AES-256-GCM with a fresh nonce, written as Base64 of nonce and
 * ciphertext. A key that looks like "id.secret" puts its id in clear before the ciphertext ("id.ciphertext"), so that
 * whoever handed out several keys can tell which one to open it with.
 */

type RandomBytes = (length: number) => Uint8Array

const NONCE_LENGTH = 12

const webRandom: RandomBytes = (length) => globalThis.crypto.getRandomValues(new Uint8Array(length))

const keyBytes = (key: string) => sha256(utf8.decode(key))

/** A key made of a seed text; the same seed always gives the same key. */
export const createKey = (seed: string): string => hex.encode(sha256(utf8.decode(`key:${seed}`)))

/** The id of the key that a text was sealed with, when that key had one. */
export const keyIdOf = (sealed: string): string | undefined =>
  sealed.includes('.') ? sealed.slice(0, sealed.indexOf('.')) : undefined

export function seal(text: string, key: string, random: RandomBytes = webRandom): string {
  if (!key) throw new Error('No key to encrypt with')
  const nonce = random(NONCE_LENGTH)
  const cipher = gcm(keyBytes(key), nonce).encrypt(utf8.decode(text))
  const packed = new Uint8Array(NONCE_LENGTH + cipher.length)
  packed.set(nonce)
  packed.set(cipher, NONCE_LENGTH)
  const id = keyIdOf(key)
  return `${id === undefined ? '' : `${id}.`}${base64.encode(packed)}`
}

/** The text that was sealed, or an empty text when it is no ciphertext, was changed, or belongs to another key. */
export function open(sealed: string, key: string): string {
  try {
    const packed = base64.decode(sealed.slice(sealed.indexOf('.') + 1))
    return utf8.encode(gcm(keyBytes(key), packed.subarray(0, NONCE_LENGTH)).decrypt(packed.subarray(NONCE_LENGTH)))
  } catch {
    return ''
  }
}

/** What a secure request carries inside its one field `data`. */
export interface SecureContent<Post = unknown> {
  /** The date record of the secure configuration, sent back as it came. */
  date: unknown
  post: Post
  /** The phone that asks. By `uniqueId` the backend knows it again. */
  device?: { uniqueId: string; [fact: string]: unknown }
}

export const sealRecord = (value: unknown, key: string, random?: RandomBytes) =>
  seal(JSON.stringify(value), key, random)

/** The sealed record, or nothing when it can't be opened. */
export function openRecord<Value>(sealed: unknown, key: string): Value | undefined {
  if (typeof sealed !== 'string') return undefined
  const text = open(sealed, key)
  try {
    return text ? (JSON.parse(text) as Value) : undefined
  } catch {
    return undefined
  }
}
