import type { Reply } from '@/data/request'

/** What an answer carries. */
export const dataOf = async <Data>(pending: Promise<Reply<Data>>): Promise<Data> => (await pending).data

/** What an answer carries, or something else when it carries nothing. */
export const dataOr = async <Data, Missing>(
  pending: Promise<Reply<Data>>,
  missing: Missing,
): Promise<NonNullable<Data> | Missing> => (await pending).data || missing
