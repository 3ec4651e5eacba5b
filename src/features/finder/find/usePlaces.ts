import { useEffect, useRef, useState } from 'react'
import { useDebounce } from '@/data/hooks/useDebounce'
import type { EvPointCategory } from '@/data/records/finder'
import type { Coordinate } from '@/device/maps/map'
import { whenIdle } from '@/device/system/idle'
import { TypeCategory } from '@/helpers/enums'
import { selectSearchData, selectTorveData } from '@/helpers/places'
import { sanitizer } from '@/helpers/sanitizer'
import type { InputField } from '@/ui/kit/Input'
import { fetchPlacesAhead, usePlaceSearchQuery, usePlacesQuery } from '../api'
import { ALL, type FinderTab } from './tabs'

const QUIET_TIME = 500

/**
 * What the Find tab looks for: a kind of places, its categories and a text; and the places found. While `isLocating`
 * nothing is asked for: the next moment it would all be asked for again, around the person.
 */
export function usePlaces(around?: Coordinate, isLocating = false) {
  const [tab, setTab] = useState<{ tabData: FinderTab; tabActiveIndex: number }>({ tabData: ALL, tabActiveIndex: 0 })
  const [category, setCategory] = useState<string>(TypeCategory.ALL)
  const [electric, setElectric] = useState<EvPointCategory[]>([])
  const [textInput, setText] = useState('')
  const field = useRef<InputField>(null)

  const { tabData } = tab
  const choice = { tab: tabData, category, electric, around }
  const list = usePlacesQuery(choice, !isLocating)
  const settled = useDebounce(textInput, textInput ? QUIET_TIME : 0)
  const search = usePlaceSearchQuery(choice, settled)
  const isSearchFinish = Boolean(textInput) && settled === textInput && search.isSuccess

  const [latitude, longitude] = [around?.latitude, around?.longitude]
  useEffect(() => {
    if (isLocating) return
    return whenIdle(() => fetchPlacesAhead(latitude && longitude ? { latitude, longitude } : undefined), 'page')
  }, [isLocating, latitude, longitude])

  const browsed = list.places && selectTorveData({ [tabData.dataName]: list.places }, tabData, textInput, around)
  const searched = selectSearchData({ [tabData.dataName]: search.data }, tabData, around)
  // A text that fits nothing at hand may still fit something that the backend knows.
  const mayFindMore = Boolean(textInput) && !search.isError
  const atHand = mayFindMore && !browsed?.length ? undefined : browsed

  return {
    ...tab,
    category,
    electric,
    textInput,
    field,
    /** Of the kind and its categories, for the map. */
    onMap: list.places ?? [],
    /** For the list: what the search found, or until then what fits of the places at hand. */
    listed: isSearchFinish ? searched : atHand,
    error: textInput ? search.error : list.error,
    isFailed: list.isError && !list.places,
    isLoading: (isLocating || list.isFetching) && !list.places,
    isLoadingMore: list.isFetchingNextPage,
    /** Only the whole list goes on; what a text finds has an end. */
    isMoreFailed: list.isFetchNextPageError && !textInput,
    loadMoreData: () => {
      if (!textInput) list.more()
    },
    retry: () => (textInput ? search.refetch() : list.refetch()),
    handleChangeText: (text: string) => setText(sanitizer.sanitizeSearchField(text)),
    chooseTab: (tabData: FinderTab, tabActiveIndex: number) => {
      setTab({ tabData, tabActiveIndex })
      setCategory(TypeCategory.ALL)
    },
    /** A second press on the chosen category lets it go. */
    chooseCategory: (item: string) => setCategory(item === category ? TypeCategory.ALL : item),
    onChangeMultiSelectCategory: (_: EvPointCategory, values: EvPointCategory[]) => setElectric(values),
  }
}

export type Places = ReturnType<typeof usePlaces>
