import type { CommonError, Failure, Reason } from '@/data/records/reply'
import { unheardOf } from '@/helpers/lostTries'

/** The error that a screen shows, made of its own fields or of a failed request. */
export function createCommonError(from: CommonError | Failure): CommonError {
  const { type, title, data } = from
  const message = Array.isArray(from.message) ? from.message[0] : from.message
  return { type, title, message: message || (from as Failure).msg, data, raw: from.raw ?? from }
}

const UNREADABLE = ['content-type', 'content', 'too-long']

/** Whether the backend said no for one of these reasons. Any other failure, another refusal too, says nothing about them. */
export function isRefusedFor(failure: unknown, ...reasons: Reason[]): boolean {
  const { status, data } = (failure ?? {}) as Failure
  return status === 0 && reasons.includes(data?.errorType)
}

/** Whether something on the way answered in the backend's place. */
const isFromGateway = ({ status, type }: Failure): boolean =>
  Number(status) > 0 && ['basic', 'cors', 'default'].includes(type ?? '')

/** No answer of the backend's, or none that can be read: what was asked for may have been done. */
export const isUnanswered = (failure: Failure) =>
  !(Number(failure.status) < 500) || UNREADABLE.includes(failure.type ?? '') || isFromGateway(failure)

/** The failure of a change that may have been made all the same. */
export const unheard = (failure: Failure, page: string): Failure => ({
  ...failure,
  message: unheardOf(page),
  msg: unheardOf(page),
})
