import type { Reply } from '@/data/request'
import { networkFailure } from '@/data/request/exchange'
import { isEmpty } from '@/helpers/lists'

const MISSING = 'Data tidak ditemukan.'

/** An answer without what it has to be about is as good as none, and says so. */
export async function found<Data>(pending: Promise<Reply<Data>>): Promise<Reply<NonNullable<Data>>> {
  const reply = await pending
  if (isEmpty(reply.data)) throw { ...networkFailure({ status: 0, type: 'content' }), message: MISSING, msg: MISSING }
  return reply as Reply<NonNullable<Data>>
}

/** What such an answer carries. */
export const dataOf = async <Data>(pending: Promise<Reply<Data>>) => (await found(pending)).data

/** What an answer carries, or something else when it carries nothing. */
export const dataOr = async <Data, Missing>(
  pending: Promise<Reply<Data>>,
  missing: Missing,
): Promise<NonNullable<Data> | Missing> => (await pending).data || missing
