import { useEffect } from 'react'
import { store, useAppSelector } from '@/data/store'
import { locationPickerSelector } from '@/data/store/selectors'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import { Picker } from '../filter/FilterPicker'
import { useFilterSheet } from '../filter/useFilterSheet'
import { HomeLocationPicker, type HomeLocationPickerProps } from './HomeLocationPicker'
import { closePicker } from './useLocationPicker'

const { getState } = locationPickerSelector

const leave = () => {
  if (getState(store.getState()).picker.index) closePicker()
}

/** The picker of a screen: the sheets that its triggers open. One is placed beside the page. */
export function Sheet(props: HomeLocationPickerProps) {
  const { filterType } = useAppSelector(getState)
  const config = useFilterSheet(filterType)
  // Screens stay mounted beneath others, each with a sheet of its own for the one picker of the app.
  const isInFront = useIsInFront()
  useEffect(() => (isInFront ? leave : undefined), [isInFront])

  if (!isInFront) return null
  if (!filterType) return <HomeLocationPicker {...props} />
  return config ? <Picker key={filterType} {...config} /> : null
}
