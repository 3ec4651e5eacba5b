import { NavigationContext } from '@react-navigation/native'
import { type RefObject, use, useCallback, useEffect, useRef } from 'react'
import { isScrolling } from '@/device/scrolling/reading'
import { watchSight } from '@/device/scrolling/sight'

/**
 * For what moves by itself: asks, before each step, whether anybody looks at `part`. While a page scrolls, or beneath
 * another one, its steps would only make that one stumble.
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
  return useCallback(() => isInSight.current && !isScrolling() && navigation?.isFocused() !== false, [navigation])
}
