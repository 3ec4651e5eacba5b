import type { ScrollViewProps, ViewProps } from 'react-native'
import { createScrollTracker } from './scrollTracker'

const { recordScroll, isScrolling, reset, useIsScrollingDown } = createScrollTracker()

export { isScrolling, reset as resetScrollDirection, useIsScrollingDown }

/** Always false: on Android, a press belongs to the view on which it began, whatever appears above it. */
export const useIsPressed = () => false

const lastPositions = new WeakMap<object, number>()

/** Props for a scroll view below a floating element, which is hidden while the user scrolls down. */
export const scrollTrackingProps: Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> = {
  scrollEventThrottle: 16,
  onScroll: ({ currentTarget, nativeEvent }) => {
    const { y } = nativeEvent.contentOffset
    recordScroll(lastPositions.get(currentTarget) ?? 0, y)
    lastPositions.set(currentTarget, y)
  },
}
/** Props for the view around the page, where a tap shows floating elements again. Scrolling doesn't count as a tap. */
export const tapTrackingProps: Pick<ViewProps, 'onTouchEnd'> = { onTouchEnd: reset }
