import { useEffect, useState } from 'react'

/**
 * Returns `aria-live` for a text that the user changes, such as a price. Screen readers would also read it aloud when the
 * page opens and its data arrives, so that it starts a second later.
 */
export function useLiveText() {
  const [isLive, setLive] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setLive, 1000, true)
    return () => clearTimeout(timer)
  }, [])
  return isLive ? 'polite' : undefined
}
