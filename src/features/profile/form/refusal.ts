import type { Failure } from '@/data/records/reply'

const lastOf = (messages: unknown) => (Array.isArray(messages) ? messages.at(-1) : messages)

/** What a refused save says of each question; nothing when it is about none. */
export function refusedFields({ data }: Failure): Record<string, string> | undefined {
  if (typeof data !== 'object' || data === null || Array.isArray(data)) return undefined
  const fields = Object.entries(data).map(([code, messages]) => [code, lastOf(messages)] as const)
  const told = fields.filter((field): field is readonly [string, string] => typeof field[1] === 'string')
  return told.length ? Object.fromEntries(told) : undefined
}

/** The backend was reached and did not want what was sent. */
export const isUnwanted = ({ status, type }: Failure) => status !== undefined && status < 500 && !type
