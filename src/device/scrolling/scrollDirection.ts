import type { ScrollViewProps, ViewProps } from 'react-native'
import { createScrollTracker } from './scrollTracker'

const { recordScroll, isScrolling, reset, useIsScrollingDown, setPressed, useIsPressed } = createScrollTracker()

export { isScrolling, reset as resetScrollDirection, useIsPressed, useIsScrollingDown }

/** Maximum time between the end of a touch and its click, in milliseconds. */
const CLICK_DELAY = 100

/** Last scroll position and height of each scrolled element. `y` doesn't change in rows that scroll sideways. */
const lastPositions = new WeakMap<EventTarget, { y: number; length: number }>()

// In the browser, listeners on the document receive all scrolls and clicks, so components need no props for it.
if (typeof document !== 'undefined') {
  const onScroll = ({ target }: Event) => {
    if (!(target instanceof Element)) return
    const { scrollTop: y, scrollHeight: length } = target
    const before = lastPositions.get(target) ?? { y: 0, length }
    // Content that is inserted above moves the page down by up to its own height. That isn't scrolling by the user.
    const isMovedByContent = y > before.y && y - before.y <= length - before.length
    if (!isMovedByContent) recordScroll(before.y, y)
    lastPositions.set(target, { y, length })
  }
  document.addEventListener('scroll', onScroll, { capture: true, passive: true })
  document.addEventListener('click', reset, true)

  let release: ReturnType<typeof setTimeout> | undefined
  const onPress = () => {
    clearTimeout(release)
    setPressed(true)
  }
  const onRelease = () => {
    clearTimeout(release)
    release = setTimeout(setPressed, CLICK_DELAY, false)
  }
  document.addEventListener('pointerdown', onPress, true)
  // A press that opens a context menu may never report its end.
  for (const type of ['pointerup', 'pointercancel', 'contextmenu']) document.addEventListener(type, onRelease, true)
  // A click ends its press at once: a page that it opens would otherwise first appear without its floating button.
  document.addEventListener('click', () => setPressed(false), true)
}

export const scrollTrackingProps: Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> = {}
export const tapTrackingProps: Pick<ViewProps, 'onTouchEnd'> = {}
