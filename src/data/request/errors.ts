import type { CommonError, Failure, Reason } from '@/data/records/reply'
import { unheardOf } from '@/helpers/lostTries'

/** The error that a screen shows, made of its own fields or of a failed request. */
export function createCommonError(from: CommonError | Failure): CommonError {
  const { type, title, data } = from
  const message = Array.isArray(from.message) ? from.message[0] : from.message
  return { type, title, message: message || (from as Failure).msg, data, raw: from.raw ?? from }
}

/** The type of a failure in which something on the way answered in the backend's place, or nothing that can be read. */
const NO_ANSWER = ['basic', 'cors', 'default', 'content-type', 'content', 'too-long']

/**
 * Whether the backend said no for one of these reasons: the one that it names, or else the one that the operation's line
 * gives. Any other failure says nothing about them.
 */
export function isRefusedFor(failure: unknown, ...reasons: Reason[]): boolean {
  const { status, type, data, no } = (failure ?? {}) as Failure
  return status === 0 && type !== 'session-ended' && reasons.includes(data?.errorType ?? no)
}

/** No answer of the backend's: what was asked for may have been done. */
export const isUnanswered = ({ status, type = '' }: Failure) => !(Number(status) < 500) || NO_ANSWER.includes(type)

/** The failure of a change that may have been made all the same. */
export const unheard = (failure: Failure, page: string): Failure => ({
  ...failure,
  message: unheardOf(page),
  msg: unheardOf(page),
})
