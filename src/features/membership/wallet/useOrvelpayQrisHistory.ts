import { useProfileQuery } from '@/data/queries/useProfile'
import { useOrvelpayCredentialQuery, useOrvelpayQrisHistoryQuery } from '../api/wallet'

/** The payments as their list shows them. */
export function useOrvelpayQrisHistory(status = '') {
  const profile = useProfileQuery()
  const credential = useOrvelpayCredentialQuery({ enabled: true })
  const query = useOrvelpayQrisHistoryQuery(status)
  const { isFetching, isLoading, isRefetching, isFetchingNextPage, hasNextPage, fetchNextPage } = query
  // The profile tells whether there is a wallet, and without its tokens it can't be asked for anything.
  const questions = [profile, credential, query]
  const failed = questions.find(({ data, isError }) => isError && !data)
  const isReadyToNextFetch = hasNextPage && !isFetching

  return {
    data: query.data ?? [],
    isLoading: questions.some((question) => question.isLoading),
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
