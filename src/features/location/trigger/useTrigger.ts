import { type Ref, useImperativeHandle } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useLocationPicker } from '../picker/useLocationPicker'
import { isPlace, placeText } from '../rules'

export interface TriggerHandle {
  open: () => void
  close: () => void
}

export interface PlainTriggerProps {
  ref?: Ref<TriggerHandle>
  /** Shows and edits a filter; the home location stays as it is. */
  filter?: boolean
  /** False: a known location is text only. */
  dropdown?: boolean
  /** Without a location it asks for a choice, instead of offering to load again. */
  triggerDropdownWithWhenError?: boolean
  refreshButton?: boolean
  /** The reload button opens the picker. */
  triggerDropdownWithRefreshButton?: boolean
  withStateLoading?: boolean
  lightMode?: boolean
  /** The page's usual inset at the sides. */
  container?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

/** What the triggers of the home location show and do. */
export function useTrigger({ ref, filter = false, withStateLoading }: PlainTriggerProps) {
  const { data, filter: filtered, error, loading, stateLoading, refetching, refresh, ...picker } = useLocationPicker()
  const open = () => picker.open({ isFilter: filter })
  useImperativeHandle(ref, () => ({ open, close: picker.close }))
  const place = filter ? filtered : data
  return {
    open,
    refresh,
    place: placeText(place),
    error,
    isMissing: !isPlace(place),
    loading: withStateLoading ? stateLoading : loading,
    refetching,
  }
}
