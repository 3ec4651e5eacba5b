import type { ScrollViewProps, ViewProps } from 'react-native'
import { createReading } from './reading.types'

const { scrolled, pause, useReading } = createReading()

export { pause as pauseReading, useReading }

/** How far each part of the page was scrolled. A row that moves sideways stays where it is. */
const places = new WeakMap<EventTarget, number>()

// The browser tells of every scroll and tap by itself.
if (typeof document !== 'undefined') {
  const onScroll = ({ target }: Event) => {
    if (!(target instanceof Element)) return
    const y = target.scrollTop
    scrolled(places.get(target) ?? 0, y)
    places.set(target, y)
  }
  document.addEventListener('scroll', onScroll, { capture: true, passive: true })
  document.addEventListener('click', pause, true)
}

export const readingScroller: Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> = {}
export const readingPage: Pick<ViewProps, 'onTouchEnd'> = {}
