import { useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import type { ScrollView } from 'react-native'
import { tourRegistry } from './registry'

/** The controls of one tour. */
export function useTourGuideController(tourKey: string) {
  const canStart = useSyncExternalStore(
    tourRegistry.watch,
    () => tourRegistry.canStart(tourKey),
    () => false,
  )
  return {
    /** Its zones are on display. */
    canStart,
    /** From the first zone, or from the one of this number; `scroll` brings zones into sight. */
    start: (zone?: number, scroll?: ScrollView | null) => tourRegistry.start(tourKey, zone, scroll),
    stop: () => tourRegistry.stop(tourKey),
    eventEmitter: tourRegistry.events(tourKey),
  }
}

/** Tells that somebody has seen the tour. Whoever is led away in the middle of it sees it another time. */
export function useTourEnd(tourKey: string, isFocused: boolean, onSeen: () => unknown) {
  const seen = useEffectEvent(onSeen)
  useEffect(() => {
    if (!isFocused) return
    const events = tourRegistry.events(tourKey)
    const end = () => seen()
    events.on('stop', end)
    return () => {
      events.off('stop', end)
      tourRegistry.stop(tourKey)
    }
  }, [tourKey, isFocused])
}
