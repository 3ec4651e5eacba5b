import { NavigationContext } from '@react-navigation/native'
import { use, useCallback, useSyncExternalStore } from 'react'

/**
 * True while the screen around is the one in front; also where there is no navigator. It is up to date before the next press
 * of the back button, however soon that comes.
 */
export function useIsInFront() {
  const navigation = use(NavigationContext)
  const subscribe = useCallback(
    (changed: () => void) => {
      const offs = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)]
      return () => {
        for (const off of offs) off?.()
      }
    },
    [navigation],
  )
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true)
}
