import { type RefObject, useEffect, useRef, useState } from 'react'
import { isScrolling } from '@/device/scrolling/reading'
import { watchSight } from '@/device/scrolling/sight'

/**
 * Seconds that a clock counts down on `part` of a page. While that scrolls, or nobody sees it, they stand still there: only
 * their end is told at once.
 */
export function useTicking(part: RefObject<unknown>, initial: number | (() => number)) {
  const [seconds, setSeconds] = useState(initial)
  const latest = useRef(seconds)
  const isSeen = useRef(true)
  useEffect(
    () =>
      watchSight(part.current, (isInSight) => {
        isSeen.current = isInSight
        if (isInSight) setSeconds(latest.current)
      }),
    [part],
  )
  const [tick] = useState(() => (next: number) => {
    latest.current = next
    if ((isSeen.current && !isScrolling()) || next <= 0) setSeconds(next)
  })
  return [seconds, tick] as const
}
