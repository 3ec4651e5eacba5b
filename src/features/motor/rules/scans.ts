import type { CommonError, Failure } from '@/data/records/reply'
import { createCommonError, isUnanswered } from '@/data/request/errors'

/** What a failed check of a motorcycle's code leads to. */
type ScanOutcome =
  | { kind: 'lost'; error: unknown }
  /** The records open only to whoever says where the motorcycle was bought. */
  | { kind: 'province'; isWrong: boolean }
  | { kind: 'failed'; title: string; description: string }

const TITLE = 'Scan QR gagal'
const DESCRIPTION = 'Scan QR telah gagal. Silakan coba scan kembali atau input manual nomor mesin kamu.'
const NOT_FOUND = ['ENGINE_MD_NOTFOUND', 'ENGINE_CROSSMD_NOTFOUND']

export function scanOutcome(error: unknown, hasProvince: boolean): ScanOutcome {
  // The check of the code words its own errors, and keeps what they were made from.
  const { type, title, message, raw, data } = createCommonError((error ?? {}) as CommonError | Failure)
  const failure = raw as Failure
  // `isError` is the phone's own: it hides its place.
  if (!failure.isError && isUnanswered(failure)) return { kind: 'lost', error: failure }
  if (type === 'error-qr-retry-select-province') return { kind: 'province', isWrong: true }
  if (type === 'error-qr-select-province') return { kind: 'province', isWrong: false }
  if (NOT_FOUND.includes(data?.errorType)) return { kind: 'province', isWrong: hasProvince }
  return { kind: 'failed', title: title || TITLE, description: message?.trim() || DESCRIPTION }
}
