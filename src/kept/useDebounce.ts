import { useEffect, useState } from 'react'

/** The value once it has stayed the same for a while: nobody searches or asks anew at every key. */
export function useDebounce<Value>(value: Value, pause = 300): Value {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), pause)
    return () => clearTimeout(timer)
  }, [value, pause])
  return settled
}
