import type { ScrollViewProps, ViewProps } from 'react-native'
import { createReading } from './reading.types'

const { scrolled, isScrolling, pause, useReading } = createReading()

export { isScrolling, pause as pauseReading, useReading }

const places = new WeakMap<object, number>()

/** For what scrolls beneath something that floats. */
export const readingScroller: Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> = {
  scrollEventThrottle: 16,
  onScroll: ({ currentTarget, nativeEvent }) => {
    const { y } = nativeEvent.contentOffset
    scrolled(places.get(currentTarget) ?? 0, y)
    places.set(currentTarget, y)
  },
}
/** For the page around. A touch that has become a scroll doesn't end there. */
export const readingPage: Pick<ViewProps, 'onTouchEnd'> = { onTouchEnd: pause }
