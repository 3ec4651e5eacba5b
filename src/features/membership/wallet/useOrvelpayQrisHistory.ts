import { useOrvelpayCredentialQuery, useOrvelpayQrisHistoryQuery } from '../api/wallet'

/** The payments as their list shows them. */
export function useOrvelpayQrisHistory(status = '') {
  const credential = useOrvelpayCredentialQuery()
  const query = useOrvelpayQrisHistoryQuery(status)
  const { isFetching, isLoading, isRefetching, isFetchingNextPage, hasNextPage, fetchNextPage } = query
  // Without its tokens the wallet can't be asked for anything.
  const failed = [credential, query].find(({ data, isError }) => isError && !data)
  const isReadyToNextFetch = hasNextPage && !isFetching

  return {
    data: query.data ?? [],
    isLoading: isLoading || credential.isLoading,
    isRefetching,
    isFetchingNextPage,
    hasNextPage,
    isNextPageError: query.isFetchNextPageError,
    isReadyToNextFetch,
    isBackgroundFetching: isFetching && !isLoading && !isRefetching && !isFetchingNextPage,
    error: failed?.error,
    refetch: () => (failed ?? query).refetch(),
    fetchNextPage,
    loadMore: () => {
      if (isReadyToNextFetch) fetchNextPage()
    },
  }
}
