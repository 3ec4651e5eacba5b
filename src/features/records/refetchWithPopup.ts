import type { UseQueryResult } from '@tanstack/react-query'
import { defaultError } from '@/data/popups'

/** Returns a function that refetches. If that fails, the old data stays on the page, and a popup shows the error. */
export const refetchWithPopup =
  <Data>(refetch: UseQueryResult<Data>['refetch']) =>
  async () => {
    const { error, data } = await refetch()
    if (error && data) defaultError(error)
  }
