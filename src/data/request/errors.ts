import type { CommonError, Failure, Reason } from '@/data/records/reply'
import { unheardOf } from '@/helpers/lostTries'

/** The error that a screen shows, made of its own fields or of a failed request. */
export function createCommonError(from: CommonError | Failure): CommonError {
  const { type, title, data } = from
  return { type, title, message: from.message || (from as Failure).msg, data, raw: from.raw ?? from }
}

/** The type of a failure in which something on the way answered in the backend's place, or nothing that can be read. */
const NO_ANSWER = ['basic', 'cors', 'default', 'content-type', 'content', 'none', 'too-long']

/**
 * Whether the backend said no for one of these reasons: the one that it names, or else the one that the operation's line
 * gives. Any other failure says nothing about them.
 */
export function isRefusedFor(failure: unknown, ...reasons: Reason[]): boolean {
  const { isRefusal, type, data, no } = (failure ?? {}) as Failure
  return Boolean(isRefusal) && type !== 'session-ended' && reasons.includes(data?.errorType ?? no)
}

/** A no without a reason, or a yes without the record that was asked for: what it was about can't be learnt. */
export const tellsNothing = ({ isRefusal, type, data }: Failure) =>
  type === 'none' || Boolean(isRefusal && type !== 'session-ended' && !data?.errorType)

/** No answer of the backend's: what was asked for may have been done. */
export const isUnanswered = ({ isRefusal, status, type = '' }: Failure) =>
  !isRefusal && (!(Number(status) < 500) || NO_ANSWER.includes(type))

/** The failure of a change that may have been made all the same. */
export const unheard = (failure: Failure, page: string): Failure => ({
  ...failure,
  message: unheardOf(page),
  msg: unheardOf(page),
})
