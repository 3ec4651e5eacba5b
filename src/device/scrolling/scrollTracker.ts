import { useSyncExternalStore } from 'react'

/**
 * Tracks whether the user is scrolling down a page. That ends when the user scrolls up, reaches the top, taps, or opens
 * another page. In the browser, it also tracks whether a finger or a mouse button is down.
 */
export function createScrollTracker() {
  let isScrollingDown = false
  let isPressed = false
  let lastScrolledAt = Number.NEGATIVE_INFINITY
  const watchers = new Set<() => void>()
  const notify = () => {
    for (const watcher of watchers) watcher()
  }
  const set = (next: boolean) => {
    if (next === isScrollingDown) return
    isScrollingDown = next
    notify()
  }
  const watch = (watcher: () => void) => {
    watchers.add(watcher)
    return () => void watchers.delete(watcher)
  }
  const read = () => isScrollingDown
  const readPressed = () => isPressed
  return {
    recordScroll(from: number, to: number) {
      if (to === from) return
      lastScrolledAt = performance.now()
      set(to > 0 && to > from)
    },
    /** Whether a page is being scrolled right now. Animations wait, as they would make the scrolling stutter. */
    isScrolling: () => performance.now() - lastScrolledAt < 200,
    reset: () => set(false),
    useIsScrollingDown: () => useSyncExternalStore(watch, read, read),
    setPressed(next: boolean) {
      isPressed = next
      notify()
    },
    useIsPressed: () => useSyncExternalStore(watch, readPressed, readPressed),
  }
}
