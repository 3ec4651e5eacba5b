import type { Reply } from '@/data/request'
import { networkFailure } from '@/data/request/exchange'

/** What an answer carries. One without it, where there has to be something, is as good as none. */
export async function dataOf<Data>(pending: Promise<Reply<Data>>): Promise<NonNullable<Data>> {
  const { data } = await pending
  return data ?? Promise.reject(networkFailure({ status: 0, type: 'content' }))
}

/** What an answer carries, or something else when it carries nothing. */
export const dataOr = async <Data, Missing>(
  pending: Promise<Reply<Data>>,
  missing: Missing,
): Promise<NonNullable<Data> | Missing> => (await pending).data || missing
