import { useState } from 'react'
import { useCountdown } from '@/data/hooks/useCountdown'

const READING_TIME = 3000

/** The seconds until a voucher whose page was just opened can be taken: its terms are to be read first. */
export function useReadingTime(): number {
  const [until] = useState(() => Date.now() + READING_TIME)
  return useCountdown(until)
}

export const takeText = (seconds: number) => (seconds > 0 ? `Gunakan ( ${seconds} )` : 'Gunakan')
