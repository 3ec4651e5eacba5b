import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { useSettled } from '@/data/hooks/useSettled'
import type { SearchIndexEntry } from '@/data/records/search'
import { Analytics } from '@/device/reports/analytics'
import { useLocationPicker } from '@/features/location'
import { useSearchAPI } from '../api'
import { useSearchAction } from '../useSearchAction'

const PAUSE = 1000
const NO_ITEMS: SearchIndexEntry[] = []

/** What is typed, and once that has settled, what is found. */
export function useSearch() {
  const [keyword, setKeyword] = useState('')
  // Keyboards put a blank behind each word they complete.
  const wanted = keyword.trim()
  const isSettled = useSettled(wanted, PAUSE)
  useEffect(() => {
    if (wanted && isSettled) Analytics.logEvent('GlobalSearch', { keyword: wanted })
  }, [wanted, isSettled])

  const api = useSearchAPI({ keyword: wanted, isSettled })
  const { categories = [], catalogSubCategories = [] } = api.data?.meta ?? {}
  return {
    ...api,
    ...useSearchAction(),
    categories,
    catalogSubCategories,
    items: api.data?.items ?? NO_ITEMS,
    keyword,
    setKeyword,
    /** The word that is searched for. */
    wanted,
    clear: () => setKeyword(''),
    locationPicker: useLocationPicker(),
  }
}

export type Search = ReturnType<typeof useSearch>

/** Results belong to a region: whoever has none is asked for their place, and again when they leave it open. */
export function useRegionPrompt({ referenceId, locationPicker, showPopupLocation }: Search, isReady: boolean) {
  const { picker, isKnown, fetching } = locationPicker
  const isFocused = useIsFocused()
  const isWanted = isReady && isFocused && !referenceId && !picker.index && isKnown && !fetching
  const ask = useEffectEvent(() => showPopupLocation(() => locationPicker.open({ isFilter: false })))
  useEffect(() => {
    if (!isWanted) return
    const timer = setTimeout(() => ask(), PAUSE)
    return () => clearTimeout(timer)
  }, [isWanted])
}
