import { useEffect, useState } from 'react'

/**
 * Whether a value has stayed the same for a while: nobody searches or asks anew at every key. Ask for the value itself as soon
 * as it has settled; then the answer to an earlier one never stands in its place.
 */
export function useSettled(value: unknown, pause: number): boolean {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), pause)
    return () => clearTimeout(timer)
  }, [value, pause])
  return settled === value
}
