import type { LocationFilter, LocationRecord, PickerOption } from '@/data/records/location'
import { slice } from './define'

export const TYPE = { SET: 'locationPicker/SET', RESET: 'locationPicker/RESET' } as const

/** The province and city picker, and the location that was chosen with it. */
export interface LocationPickerState {
  /** `index`: the first sheet is open; `finder`: the list on top of it. */
  picker: { index?: boolean; finder?: boolean }
  loading: boolean
  fetching: boolean
  error: boolean
  /** The open sheet edits `filter`, not the home location. */
  isFilter: boolean
  variant: string
  data?: LocationRecord
  filter?: LocationRecord | LocationFilter
  form?: Record<string, PickerOption | undefined>
  /** `data` as it was when the picker opened. */
  tempData?: LocationRecord
  /** The field that the finder searches. */
  state?: string
  options?: PickerOption[]
  filterType?: string
  filterValue?: Record<string, PickerOption | undefined>
}

const initial: LocationPickerState = {
  picker: { index: false, finder: false },
  loading: true,
  fetching: false,
  error: false,
  isFilter: false,
  variant: 'default',
}

export const locationPickerReducer = slice(initial, {
  [TYPE.SET]: (state, { payload }: { payload: Partial<LocationPickerState> }) => ({ ...state, ...payload }),
  [TYPE.RESET]: () => initial,
})
