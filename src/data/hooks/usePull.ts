import { useState } from 'react'
import { defaultError } from '@/data/popups'

/** What went wrong with a page that still shows what it had: one that has nothing says so itself. */
function failureOf(answer: unknown): unknown {
  const { data, error } = (answer ?? {}) as { data?: unknown; error?: unknown }
  return data === undefined ? undefined : error
}

/** Pulling a page asks for all of it again. The sign stays until every answer is there, the failed ones too. */
export function usePull(...refetches: (() => Promise<unknown>)[]) {
  const [refreshing, setRefreshing] = useState(false)
  const onRefresh = async () => {
    setRefreshing(true)
    const answers = await Promise.allSettled(refetches.map((refetch) => refetch()))
    setRefreshing(false)
    // One function may ask for several things.
    const given = answers.flatMap((answer) => (answer.status === 'fulfilled' ? answer.value : []))
    const failure = given.map(failureOf).find(Boolean)
    if (failure) defaultError(failure)
  }
  return { refreshing, onRefresh }
}
