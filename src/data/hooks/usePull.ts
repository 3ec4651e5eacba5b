import { useState } from 'react'

/** Pulling a page asks for all of it again. The sign stays until every answer is there, the failed ones too. */
export function usePull(...refetches: (() => Promise<unknown>)[]) {
  const [refreshing, setRefreshing] = useState(false)
  const onRefresh = async () => {
    setRefreshing(true)
    await Promise.allSettled(refetches.map((refetch) => refetch()))
    setRefreshing(false)
  }
  return { refreshing, onRefresh }
}
