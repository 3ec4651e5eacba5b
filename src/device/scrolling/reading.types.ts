import { useSyncExternalStore } from 'react'

/** Whether somebody reads on, down a page. It ends as they turn back, reach the top, tap, or come to another page. */
export function createReading() {
  let isOn = false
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
    scrolled: (from: number, to: number) => to !== from && set(to > 0 && to > from),
    pause: () => set(false),
    useReading: () => useSyncExternalStore(watch, read, read),
  }
}
