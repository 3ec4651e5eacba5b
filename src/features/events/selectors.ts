import type { RootState } from '@/data/store'
import { locationPickerSelector, remoteConfigSelector } from '@/data/store/selectors'
import { normalizeBoolean } from '@/helpers/params'

/** The dealers' own system runs the events: it knows no areas. */
export const eventFromDmsSelector = (state: RootState) =>
  normalizeBoolean(remoteConfigSelector.getData(state).event_from_dms)
export const typeSelectedSelector = ({ userFlow }: RootState) => userFlow.eventTypeSelected ?? null
export const regionSelectedSelector = ({ userFlow }: RootState) => userFlow.eventRegionSelected ?? null
/** Where the person is at home, by region. */
export const homeRegionSelector = (state: RootState) =>
  locationPickerSelector.getValidRegionData(state)?.regional_id ?? null
