import { useEffect, useState } from 'react'

/** Returns the value once it hasn't changed for `pause` milliseconds, to avoid a search on every key press. */
export function useDebounce<Value>(value: Value, pause = 300): Value {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), pause)
    return () => clearTimeout(timer)
  }, [value, pause])
  return settled
}
