import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { hideModal } from '@/data/queue'
import { showPopupLocation, useLocationPicker } from '@/features/location'

/** True once the person's place is known, and from then on. Whoever has none is asked for it until they choose one. */
export function useLocationGate(): boolean {
  const { data, loading, fetching, refetching, picker, open, close } = useLocationPicker()
  const [locationReady, setReady] = useState(Boolean(data))
  const wasAsked = useRef(false)
  const hasLeftPicker = useRef(false)
  const isPicking = Boolean(picker.index)
  const isMissing = !data && !loading && !fetching && !refetching

  const settle = useEffectEvent(() => {
    setReady(true)
    if (!wasAsked.current) return
    hideModal()
    close()
  })
  const ask = useEffectEvent(() => {
    if (wasAsked.current && !hasLeftPicker.current) return
    wasAsked.current = true
    hasLeftPicker.current = false
    showPopupLocation(open)
  })
  useEffect(() => {
    if (locationReady) return
    if (data) settle()
    else if (isPicking) hasLeftPicker.current = true
    else if (isMissing) ask()
  }, [locationReady, data, isPicking, isMissing])
  return locationReady
}
