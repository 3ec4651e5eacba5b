import { useEffect, useRef, useState } from 'react'
import { useDailyCheckIn } from './useDailyCheckIn'

/** Whoever leaves the page at once has claimed nothing. */
const SECOND_THOUGHTS = 800
const REST = 2000

/** The daily check-in with a button that claims today's reward, once a press. */
export function useCheckInClaim() {
  const checkIn = useDailyCheckIn()
  const [claimPending, setClaimPending] = useState(false)
  const wait = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(wait.current), [])

  const claim = () => {
    clearTimeout(wait.current)
    setClaimPending(true)
    wait.current = setTimeout(() => {
      checkIn.triggerCheckIn()
      wait.current = setTimeout(() => setClaimPending(false), REST)
    }, SECOND_THOUGHTS)
  }
  const canClaim = checkIn.toggleCheckIn && !claimPending && !checkIn.isTriggeringCheckIn
  return { ...checkIn, canClaim, claim }
}
