import { type RefObject, useEffect, useRef, useState } from 'react'
import { isScrolling } from '@/device/scrolling/scrollDirection'
import { watchVisibility } from '@/device/scrolling/visibility'

/**
 * State for the seconds of a countdown that is shown in `viewRef`. While the page scrolls or that view is out of sight,
 * it isn't updated, to avoid needless renders; only the end of the countdown always gets through.
 */
export function useCountdownState(viewRef: RefObject<unknown>, initial: number | (() => number)) {
  const [seconds, setSeconds] = useState(initial)
  const latest = useRef(seconds)
  const isVisible = useRef(true)
  useEffect(
    () =>
      watchVisibility(viewRef.current, (isNowVisible) => {
        isVisible.current = isNowVisible
        if (isNowVisible) setSeconds(latest.current)
      }),
    [viewRef],
  )
  const [tick] = useState(() => (next: number) => {
    latest.current = next
    if ((isVisible.current && !isScrolling()) || next <= 0) setSeconds(next)
  })
  return [seconds, tick] as const
}
