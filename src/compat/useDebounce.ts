import { useEffect, useState } from 'react'

/** Returns the value once it hasn't changed for `delay` milliseconds, to avoid a search on every key press. */
export function useDebounce<Value>(value: Value, delay = 300): Value {
  const [debounced, setDebounced] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setDebounced(value), delay)
    return () => clearTimeout(timer)
  }, [value, delay])
  return debounced
}
