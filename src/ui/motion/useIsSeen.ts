import { NavigationContext } from '@react-navigation/native'
import { type RefObject, use, useCallback, useEffect, useRef } from 'react'
import { watchSight } from '@/device/scrolling/sight'

/**
 * For what moves by itself: asks, before each step, whether anybody sees `part`. Scrolled away or beneath another page its
 * steps would only make that one stumble.
 */
export function useIsSeen(part: RefObject<unknown>) {
  const navigation = use(NavigationContext)
  const isInSight = useRef(true)
  useEffect(
    () =>
      watchSight(part.current, (isNow) => {
        isInSight.current = isNow
      }),
    [part],
  )
  return useCallback(() => isInSight.current && navigation?.isFocused() !== false, [navigation])
}
