import type { CommonError, Failure } from '@/data/records/reply'

/** The error that a screen shows, made of its own fields or of a failed request. */
export function createCommonError(from: CommonError | Failure): CommonError {
  const { type, title, data } = from
  const message = Array.isArray(from.message) ? from.message[0] : from.message
  return { type, title, message: message || (from as Failure).msg, data, raw: from.raw ?? from }
}
