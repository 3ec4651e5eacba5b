import type { PickerOption } from '@/data/records/location'
import { useAppSelector } from '@/data/store'
import { locationPickerAction } from '@/data/store/actions'
import { locationPickerSelector } from '@/data/store/selectors'

const { set } = locationPickerAction

/** Which list the picker filters; without one it edits the home location. */
export type LocationFilterType =
  'event-filter' | 'event-filter-v2' | 'merchant-filter' | 'motor-catalog' | 'contract-service' | 'faq-location-picker'

/** A filter's choices by the names of its fields; each option carries the feature's own record in `data`. */
export type FilterForm = Record<string, PickerOption | undefined>

export interface FilterOpening {
  filterType?: LocationFilterType
  /** What the sheet starts with. */
  filterValue?: FilterForm
}

/** Opens and closes the picker as the filter of a list. */
export function useLocationPickerControl() {
  const { picker, error, data, filterValue } = useAppSelector(locationPickerSelector.getState)
  const back = () => set({ picker: { index: true, finder: false } })
  return {
    picker,
    error,
    data,
    initialForm: filterValue as FilterForm | undefined,
    open: ({ filterType, filterValue }: FilterOpening = {}) =>
      set({ picker: { index: true, finder: false }, filterType, filterValue }),
    find: () => set({ picker: { index: true, finder: true } }),
    back,
    onCloseFinder: back,
    close: () => set({ picker: { index: false, finder: false } }),
    /** Closes the picker and makes it the home location's again. */
    reset: () => set({ picker: { index: false, finder: false }, filterType: undefined }),
  }
}
export type LocationPickerControl = ReturnType<typeof useLocationPickerControl>
