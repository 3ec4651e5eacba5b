import type { UseQueryResult } from '@tanstack/react-query'
import { blocking, IMPATIENT, patience } from '@/data/blocking'

export type Question<Answer> = Pick<UseQueryResult<Answer>, 'data' | 'error' | 'refetch'>
type Outcome<Answer> = Partial<Pick<Question<Answer>, 'data' | 'error'>>

/**
 * What a press decides by. Whoever is quicker than the first answer waits for it: nobody can say yet that there is
 * nothing. The question may have been asked while nobody waited, and have more time than people can be held.
 */
export async function answerOf<Answer>(query: Question<Answer>): Promise<Outcome<Answer>> {
  if (query.data !== undefined) return query
  return (await blocking(() => Promise.race([query.refetch(), patience(IMPATIENT.timeout)]))()) ?? {}
}
