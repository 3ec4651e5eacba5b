import type { UseInfiniteQueryResult } from '@tanstack/react-query'

type Pages = Pick<
  UseInfiniteQueryResult,
  'hasNextPage' | 'isFetching' | 'isFetchingNextPage' | 'refetch' | 'fetchNextPage'
>

/**
 * Loads where an endless list goes on. A refresh ends first: else it would be given up, and what is new stay away. Call it
 * while drawing, as the list's state is only followed there.
 */
export const nextPage =
  ({ hasNextPage, isFetching, isFetchingNextPage, refetch, fetchNextPage }: Pages) =>
  async () => {
    if (!hasNextPage || isFetchingNextPage) return
    if (isFetching) await refetch({ cancelRefetch: false })
    await fetchNextPage({ cancelRefetch: false })
  }
