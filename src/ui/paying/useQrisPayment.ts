import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { blocking } from '@/data/blocking'
import { useCountdown } from '@/data/hooks/useCountdown'
import { alert, defaultError } from '@/data/popups'
import { afterModal, hideModal, showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import { NETWORK_FAILURE } from '@/data/request/exchange'
import { normalizeToNumber } from '@/helpers/numbers'
import { useIsInFront } from '@/ui/pages/useIsInFront'

export interface QrisPaymentOptions {
  /** When the code runs out, on the phone's clock. 0, or a time that has passed already: nothing is counted. */
  deadline: number
  /** Asks the backend, which alone knows whether the money is there: rejects while it isn't. */
  check: () => Promise<unknown>
  onPaid: () => unknown
  /** Runs after the notice that the time is over. */
  onExpired: () => unknown
  /**
   * Seconds without a status check, at first and after one that found no money. The backend's `countdown` is then what
   * is left to pay; without this it is the time until the next check.
   */
  lock?: { first: number; next: number }
  /** Says that the money isn't there yet. */
  onRefused?: (refusal: Failure) => void
  expiredTitle?: string
  expiredText?: string
  expiredButton?: string
}

const inSeconds = (seconds: number) => Date.now() + seconds * 1000

/** The backend hasn't answered: nobody knows whether the money is there. */
const isLost = ({ status, type, msg }: Failure) =>
  Boolean(type) || Number(status) >= 500 || (status === undefined && (!msg || msg === NETWORK_FAILURE))

/** The refusal in the backend's words, or in ours when it has none. */
function worded(refusal: Failure): Failure {
  const told = [refusal.message, refusal.msg].flat().find((words) => words && words !== NETWORK_FAILURE)
  const msg = told ?? 'Sistem masih menunggu pembayaran'
  return { ...refusal, msg, message: msg }
}

/** Waits for a QRIS payment: its countdown, and the question whether it has arrived. */
export function useQrisPayment({
  check,
  onPaid,
  onExpired,
  lock,
  onRefused = ({ msg }) => alert(String(msg), undefined, 'iconPending'),
  expiredTitle = 'Pembayaran Gagal',
  expiredText = 'Kamu telah melebihi batas waktu pembayaran yang diberikan',
  expiredButton = 'OK',
  ...given
}: QrisPaymentOptions) {
  const [deadline, setDeadline] = useState(() => (given.deadline > Date.now() ? given.deadline : 0))
  const [lockedUntil, setLockedUntil] = useState(() => (lock ? inSeconds(lock.first) : 0))
  const left = useCountdown(deadline)
  const locked = useCountdown(lockedUntil)
  const inFront = useIsInFront()
  const isOver = useRef(false)
  const asking = useRef<Promise<boolean>>(undefined)

  const ask = blocking(async () => {
    await check()
    if (isOver.current) return true
    isOver.current = true
    onPaid()
    return true
  })
  /** Two presses, or a press in the last second, are one question. */
  const askOnce = () => {
    asking.current ??= ask().finally(() => {
      asking.current = undefined
    })
    return asking.current
  }

  const refused = (error: unknown) => {
    const failure = (error ?? {}) as Failure
    const countdown = normalizeToNumber(failure.data?.countdown)
    const pause = lock && !isLost(failure) ? lock.next : countdown
    if (pause > 0) setLockedUntil(inSeconds(pause))
    if (lock && countdown > 0) setDeadline(inSeconds(countdown))
    if (isLost(failure)) defaultError(error)
    else onRefused(worded(failure))
  }

  const expire = () => {
    isOver.current = true
    showModal({
      title: expiredTitle,
      text: expiredText,
      iconName: 'iconFail',
      buttonText: expiredButton,
      onButtonPress: () => {
        hideModal()
        afterModal(onExpired)
      },
    })
  }
  const isLate = () => deadline > 0 && Date.now() >= deadline

  const checkStatus = async () => {
    try {
      await askOnce()
    } catch (error) {
      if (isOver.current) return
      // Whoever paid in the last second has paid, and only the backend can say that nobody did.
      if (isLate() && !isLost((error ?? {}) as Failure)) expire()
      else refused(error)
    }
  }

  const end = useEffectEvent(() => {
    if (!isOver.current && isLate()) void checkStatus()
  })
  const hasEnded = deadline > 0 && left === 0
  useEffect(() => {
    if (hasEnded && inFront) end()
  }, [hasEnded, inFront])

  return { left, locked, checkStatus }
}

export type QrisPayment = ReturnType<typeof useQrisPayment>
