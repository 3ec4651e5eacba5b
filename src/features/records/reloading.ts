import type { UseQueryResult } from '@tanstack/react-query'
import { defaultError } from '@/data/popups'

/** Asks again. What was loaded before stays on the page, so a failure is told in a popup. */
export const reloading =
  <Data>(refetch: UseQueryResult<Data>['refetch']) =>
  async () => {
    const { error, data } = await refetch()
    if (error && data) defaultError(error)
  }
