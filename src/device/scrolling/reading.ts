import type { ScrollViewProps, ViewProps } from 'react-native'
import { createReading } from './reading.types'

const { scrolled, isScrolling, pause, useReading } = createReading()

export { isScrolling, pause as pauseReading, useReading }

/** How far each part of the page was scrolled, and how long it was. A row that moves sideways stays where it is. */
const places = new WeakMap<EventTarget, { y: number; length: number }>()

// The browser tells of every scroll and tap by itself.
if (typeof document !== 'undefined') {
  const onScroll = ({ target }: Event) => {
    if (!(target instanceof Element)) return
    const { scrollTop: y, scrollHeight: length } = target
    const before = places.get(target) ?? { y: 0, length }
    // What comes in above moves the page on by no more than its own length, though nobody reads.
    const isPushed = y > before.y && y - before.y <= length - before.length
    if (!isPushed) scrolled(before.y, y)
    places.set(target, { y, length })
  }
  document.addEventListener('scroll', onScroll, { capture: true, passive: true })
  document.addEventListener('click', pause, true)
}

export const readingScroller: Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> = {}
export const readingPage: Pick<ViewProps, 'onTouchEnd'> = {}
