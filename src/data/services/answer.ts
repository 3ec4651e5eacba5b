import type { Reason } from '@/data/records/reply'
import type { Reply } from '@/data/request'
import { isRefusedFor, tellsNothing } from '@/data/request/errors'
import { isEmpty } from '@/helpers/lists'

const MISSING = 'Data tidak ditemukan.'

/** An answer without what it has to be about is as good as none, and says so. */
export async function found<Data>(pending: Promise<Reply<Data>>): Promise<Reply<NonNullable<Data>>> {
  const reply = await pending
  if (isEmpty(reply.data)) throw { status: 0, type: 'none', message: MISSING, msg: MISSING }
  return reply as Reply<NonNullable<Data>>
}

/** An answer; an empty one where the backend says that there is none. */
export const orNone = <Answer extends object>(
  pending: Promise<Answer>,
  reason: Reason = 'NOT_FOUND',
): Promise<Partial<Answer>> =>
  pending.catch((failure) => {
    if (isRefusedFor(failure, reason)) return {}
    throw failure
  })

/** How something stands; nothing where the backend can't tell. An outage stays one. */
export const ifKnown = <Answer>(pending: Promise<Answer>): Promise<Answer | undefined> =>
  pending.catch((failure) => {
    if (!tellsNothing(failure)) throw failure
    return undefined
  })

/** What such an answer carries. */
export const dataOf = async <Data>(pending: Promise<Reply<Data>>) => (await found(pending)).data

/** What an answer carries, or something else when it carries nothing: null, [] and {} are the same to some. */
export async function dataOr<Data, Missing>(
  pending: Promise<Partial<Reply<Data>>>,
  missing: Missing,
): Promise<NonNullable<Data> | Missing> {
  const { data } = await pending
  return data && !isEmpty(data) ? data : missing
}

/** The record that an answer carries; null where the backend says that there is none. */
export const dataOrNone = <Data>(pending: Promise<Reply<Data>>) => dataOr(orNone(pending), null)
