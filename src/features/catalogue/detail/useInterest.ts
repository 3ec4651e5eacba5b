import { useEffect, useRef, useState } from 'react'
import type { Failure } from '@/data/records/reply'
import { hideToast } from '@/device/messages/toast'
import { oneAtATime } from '@/helpers/oneAtATime'
import { validateOrderMotor } from '../api/catalogue'
import { showOrderLimit } from './popups'
import { type ChosenMotor, handleInterestedButton, isForTradeIn, tradeInSelectMotor } from './roads'

/** At least so long one press counts for all. */
const QUIET_TIME = 2000

const goOn = (chosen: ChosenMotor) => (isForTradeIn() ? tradeInSelectMotor(chosen) : handleInterestedButton(chosen))

/** "Saya Tertarik", once the backend has no objection to a further order. */
export function useInterest() {
  const [disableInterestedBtn, setDisableInterestedBtn] = useState(false)
  const [onlyOne] = useState(oneAtATime)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const press = async (chosen: ChosenMotor) => {
    // A toast of the heart would lie over the question's buttons.
    hideToast()
    // The order of a credit application exists already.
    if (chosen.isJourneyPage) return goOn(chosen)
    await onlyOne(async () => {
      setDisableInterestedBtn(true)
      const quiet = new Promise((resolve) => {
        timer.current = setTimeout(resolve, QUIET_TIME)
      })
      try {
        await validateOrderMotor(chosen.motor)
        void goOn(chosen)
      } catch (error) {
        showOrderLimit(error as Failure)
      }
      await quiet
      setDisableInterestedBtn(false)
    })
  }
  return { disableInterestedBtn, press }
}
