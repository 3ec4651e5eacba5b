import { useSyncExternalStore } from 'react'

/** Whether somebody reads on, down a page. It ends as they turn back, reach the top, tap, or come to another page. */
export function createReading() {
  let isOn = false
  let moved = Number.NEGATIVE_INFINITY
  const watchers = new Set<() => void>()
  const set = (next: boolean) => {
    if (next === isOn) return
    isOn = next
    for (const watcher of watchers) watcher()
  }
  const watch = (watcher: () => void) => {
    watchers.add(watcher)
    return () => void watchers.delete(watcher)
  }
  const read = () => isOn
  return {
    scrolled(from: number, to: number) {
      if (to === from) return
      moved = performance.now()
      set(to > 0 && to > from)
    },
    /** Whether a page is on the way just now: what moves by itself waits, or it would make that one stumble. */
    isScrolling: () => performance.now() - moved < 200,
    pause: () => set(false),
    useReading: () => useSyncExternalStore(watch, read, read),
  }
}
