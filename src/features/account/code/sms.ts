import { useEffect, useEffectEvent } from 'react'
import { smsRetriever } from '@/device/messages/sms'
import { rodanaRegex } from '@/helpers/codes'

interface SmsMessage {
  message: string
  /** The six digits that follow "Kode OTP"; empty when the message brings no code. */
  otp: string
}

export function readOtp(message: string): string {
  const start = message.search(rodanaRegex.sms_v2)
  return start < 0 ? '' : (rodanaRegex.smsNumber.exec(message.slice(start))?.[0] ?? '')
}

let next: Promise<SmsMessage> | undefined
let stop = () => {}

/** Reads the code out of the SMS that brings it, where the phone can. Everywhere else `init` rejects. */
export const SMS = {
  /** Comes before the code is asked for: the message may be there before its page is. */
  async init(): Promise<void> {
    stop()
    next = new Promise((resolve) => {
      stop = smsRetriever.onNextMessage((message) => resolve({ message, otp: readOtp(message) }))
    })
    try {
      await smsRetriever.start()
    } catch (error) {
      stop()
      next = undefined
      throw error
    }
  },

  /** The message that the last `init` waits for; each is handed over once. */
  async get(): Promise<SmsMessage> {
    const message = next
    next = undefined
    if (!message) throw { status: 0, msg: 'only Android' }
    return message
  },

  getWithInit: async (): Promise<SmsMessage> => {
    await SMS.init()
    return SMS.get()
  },
}

/** Starts waiting for the message of a code that is about to be sent; false where no phone reads it. */
export const canAccessSms = (): Promise<boolean> =>
  SMS.init().then(
    () => true,
    () => false,
  )

/** Tells the code of the awaited SMS, once for each series, where the phone can read it. */
export function useReadOtp(series: number, onRead: (otp: string) => void) {
  const read = useEffectEvent(onRead)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another code, another message
  useEffect(() => {
    let isOpen = true
    SMS.get().then(
      ({ otp }) => isOpen && otp && read(otp),
      () => {},
    )
    return () => {
      isOpen = false
    }
  }, [series])
}
