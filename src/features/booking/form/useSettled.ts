import { useEffect, useState } from 'react'

/** The value once it has stayed the same for a while: nobody asks anew at every key. */
export function useSettled<Value>(value: Value, pause = 1500): Value {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), pause)
    return () => clearTimeout(timer)
  }, [value, pause])
  return settled
}
