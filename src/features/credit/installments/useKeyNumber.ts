import { useState } from 'react'
import { ERASE } from '@/ui/fields/codes/Keypad'

const MAX_DIGITS = 11

/** An amount that is typed on the page's own keypad. */
export function useKeyNumber({ initAmout }: { initAmout: number }) {
  const [amountInt, setAmount] = useState(initAmout)
  const onPressKey = (key: string) =>
    setAmount((amount) => {
      if (key === ERASE) return Math.floor(amount / 10)
      return String(amount).length < MAX_DIGITS ? amount * 10 + Number(key) : amount
    })
  return { amountInt, onPressKey }
}
