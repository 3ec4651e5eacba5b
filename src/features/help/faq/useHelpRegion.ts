import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { begin, store } from '@/data/store'
import { locationPickerSelector } from '@/data/store/selectors'
import { askForPlace, useLocationPicker } from '@/features/location'
import { keepHelp, useHelp } from '../context'

const hasRegion = () => Boolean(locationPickerSelector.getValidRegionData(store.getState())?.references_id)

/** Answers depend on the place: at first the home location. Whoever has none is asked for one, once. */
export function useHelpRegion(choose: () => void) {
  const { data, isKnown } = useLocationPicker()
  const { provinceSelected, citySelected } = useHelp()
  const isFocused = useIsFocused()
  const [isFresh, setFresh] = useState(false)
  const wasAsked = useRef(false)

  // What an earlier visit looked at says nothing about this one.
  useEffect(() => {
    begin('help').then(() => setFresh(true))
  }, [])

  const settle = useEffectEvent(() => {
    if (hasRegion()) return keepHelp({ provinceSelected: data?.province, citySelected: data?.city })
    if (wasAsked.current) return
    wasAsked.current = true
    askForPlace(choose)
  })
  // Pages that come here from elsewhere empty the choice when they close.
  const isMissing = isFresh && isFocused && isKnown && !citySelected
  useEffect(() => {
    if (isMissing) settle()
  }, [isMissing])

  return { provinceSelected, citySelected }
}
