import { NavigationContext } from '@react-navigation/native'
import { type RefObject, use, useCallback, useEffect, useRef } from 'react'
import { isScrolling } from '@/device/scrolling/scrollDirection'
import { watchVisibility } from '@/device/scrolling/visibility'

/**
 * Returns a function that tells whether `element` is visible on the page in front, and no page is scrolling. Content
 * that moves by itself calls it before each step, as the step would otherwise make the scrolling stutter.
 */
export function useVisibilityCheck(element: RefObject<unknown>) {
  const navigation = use(NavigationContext)
  const isVisible = useRef(true)
  useEffect(
    () =>
      watchVisibility(element.current, (isVisibleNow) => {
        isVisible.current = isVisibleNow
      }),
    [element],
  )
  return useCallback(() => isVisible.current && !isScrolling() && navigation?.isFocused() !== false, [navigation])
}
