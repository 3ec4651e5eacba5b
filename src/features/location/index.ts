import { Sheet } from './components/Sheet'
import { Trigger } from './components/Trigger'

export type { LocationTriggerProps } from './components/Trigger'
export { showPopupLocation } from './showPopupLocation'
export { typeOptions } from './useFilterSheet'
export { useLocationPicker } from './useLocationPicker'
export { type FilterForm, type LocationFilterType, useLocationPickerControl } from './useLocationPickerControl'
export type { TriggerHandle } from './useTrigger'

/**
 * A page places `<LocationPicker.Trigger />` where the location stands, and one `<LocationPicker.Sheet />` beside its
 * content.
 */
export const LocationPicker = { Trigger, Sheet }
