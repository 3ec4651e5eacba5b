import { useRef } from 'react'
import { RootNavigation } from '@/data/navigation/root'
import { useRemoteConfigQuery } from '@/data/queries/useRemoteConfigQuery'

const TAPS = 10

/** The way to the developer pages: the tenth tap on the version and every later one, unless the backend closes it. */
export function useDeveloperTaps(params?: { from: 'login' }) {
  const { data: settings } = useRemoteConfigQuery()
  const taps = useRef(0)
  return () => {
    if (settings?.disableDevMenu) return
    taps.current += 1
    if (taps.current >= TAPS) RootNavigation.navigate('InfoDev', params)
  }
}
