import { useEffect } from 'react'
import { useSettled } from '@/data/hooks/useSettled'
import type { Coordinate } from '@/device/maps/map'
import { whenIdle } from '@/device/system/idle'
import { selectSearchData, selectTorveData } from '@/helpers/trade/finderLists'
import { fetchPlacesAhead, usePlaceSearchQuery, usePlacesQuery } from '../api'
import type { Choice } from './useChoice'

const QUIET_TIME = 500

/**
 * The places that fit what is looked for. While `isLocating` nothing is asked for: the next moment it would all be asked
 * for again, around the person.
 */
export function usePlaces({ tabData, category, electric, textInput }: Choice, around?: Coordinate, isLocating = false) {
  const wanted = { tab: tabData, category, electric, around }
  const list = usePlacesQuery(wanted, !isLocating)
  const search = usePlaceSearchQuery(wanted, textInput, useSettled(textInput, QUIET_TIME))
  const isSearchFinish = Boolean(textInput) && search.isSuccess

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
  }
}
