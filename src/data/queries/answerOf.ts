import type { UseQueryResult } from '@tanstack/react-query'
import { blocking, IMPATIENT, patience } from '@/data/blocking'

export type Question<Answer> = Pick<UseQueryResult<Answer>, 'data' | 'error' | 'refetch'>
type Outcome<Answer> = Partial<Pick<Question<Answer>, 'data' | 'error'>>

/**
 * For a press that depends on a query's answer: waits for the first one, instead of taking "not loaded yet" for "nothing". It
 * waits no longer than people can be held, even if the request itself has more time.
 */
export async function answerOf<Answer>(query: Question<Answer>): Promise<Outcome<Answer>> {
  if (query.data !== undefined) return query
  return (await blocking(() => Promise.race([query.refetch(), patience(IMPATIENT.timeout)]))()) ?? {}
}
