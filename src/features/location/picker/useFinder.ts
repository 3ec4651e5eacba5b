import { skipToken, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { FilterField } from '../filter/filterSheet'
import { searchOptions } from '../rules'

interface FinderSource {
  /** Names the list: an answer counts only for the list that was asked. */
  key: unknown
  initData: FilterField['options']
}

/** The list of a field while it is open, and the search in it. */
export function useFinder({ key, initData }: FinderSource) {
  const [search, setSearch] = useState('')
  const load = typeof initData === 'function' ? initData : undefined
  const query = useQuery({ queryKey: ['sheet-finder', key], queryFn: load ?? skipToken })
  const options = load ? query.data : (initData as Exclude<FilterField['options'], () => unknown>)
  return {
    datas: searchOptions(options ?? [], search),
    loading: query.isLoading,
    fetching: query.isFetching,
    /** Why there is no list. */
    error: options ? null : query.error,
    retry: () => query.refetch(),
    search,
    setSearch,
  }
}
