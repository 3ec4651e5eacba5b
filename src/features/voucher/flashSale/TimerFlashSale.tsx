import { useEffect, useEffectEvent, useState } from 'react'
import { countdownTo } from '@/device/system/timer'
import { TimerCard } from '@/ui/paying/TimerCard'

interface TimerFlashSaleProps {
  /** What is left when the countdown starts. */
  initialSeconds?: number
  /** Any new value starts it again from `initialSeconds`. */
  lastUpdate?: number
  timesUpCallBack?: () => void
  isReverseColor?: boolean
}

/** Counts down to the start or the end of a flash sale, and says when that has come. */
export function TimerFlashSale({
  initialSeconds = 0,
  lastUpdate,
  timesUpCallBack,
  isReverseColor = false,
}: TimerFlashSaleProps) {
  const [seconds, setSeconds] = useState(() => Math.max(0, Math.floor(initialSeconds)))
  const end = useEffectEvent(() => timesUpCallBack?.())

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `lastUpdate` alone starts the countdown again
  useEffect(() => {
    if (!(initialSeconds > 0)) return setSeconds(0)
    const whole = Math.ceil(initialSeconds)
    // A begun second is not shown, but waited for: at zero the sale has really changed.
    const hidden = whole - Math.floor(initialSeconds)
    return countdownTo(Date.now() + whole * 1000, (left) => setSeconds(Math.max(0, left - hidden)), end)
  }, [initialSeconds, lastUpdate])

  return <TimerCard seconds={seconds} isReverseColor={isReverseColor} />
}
