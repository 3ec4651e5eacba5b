import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import type { SearchIndexEntry } from '@/data/records/search'
import { Analytics } from '@/device/reports/analytics'
import { useLocationPicker } from '@/features/location'
import { useSearchAPI } from '../api'
import { useSearchAction } from '../useSearchAction'

const PAUSE = 1000
const NO_ITEMS: SearchIndexEntry[] = []

/** What is typed, and once it has settled, what is found. */
export function useSearch() {
  const [keyword, setKeyword] = useState('')
  const [debouncedKeyword, setDebouncedKeyword] = useState('')
  useEffect(() => {
    // Keyboards put a blank behind each word they complete.
    const timer = setTimeout(setDebouncedKeyword, PAUSE, keyword.trim())
    return () => clearTimeout(timer)
  }, [keyword])
  useEffect(() => {
    if (debouncedKeyword) Analytics.logEvent('GlobalSearch', { keyword: debouncedKeyword })
  }, [debouncedKeyword])

  const api = useSearchAPI({ keyword: debouncedKeyword })
  const { categories = [], catalogSubCategories = [] } = api.data?.meta ?? {}
  return {
    ...api,
    ...useSearchAction(),
    categories,
    catalogSubCategories,
    items: api.data?.items ?? NO_ITEMS,
    keyword,
    setKeyword,
    debouncedKeyword,
    /** Nobody waits for an emptied field to settle. */
    clear: () => {
      setKeyword('')
      setDebouncedKeyword('')
    },
    locationPicker: useLocationPicker(),
  }
}

export type Search = ReturnType<typeof useSearch>

/** Results belong to a region: whoever has none is asked for their place, and again when they leave it open. */
export function useRegionPrompt({ referenceId, locationPicker, showPopupLocation }: Search, isReady: boolean) {
  const { picker, loading, fetching } = locationPicker
  const isFocused = useIsFocused()
  const isWanted = isReady && isFocused && !referenceId && !picker.index && !loading && !fetching
  const ask = useEffectEvent(() => showPopupLocation(() => locationPicker.open({ isFilter: false })))
  useEffect(() => {
    if (!isWanted) return
    const timer = setTimeout(() => ask(), PAUSE)
    return () => clearTimeout(timer)
  }, [isWanted])
}
