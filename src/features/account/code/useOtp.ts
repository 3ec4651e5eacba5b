import { useState } from 'react'
import { blocking } from '@/data/blocking'
import { useCountdown } from '@/data/hooks/useCountdown'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import type { TokenRecord } from '@/data/records/account'
import { isRefusedFor } from '@/data/request/errors'
import { getErrorMsg } from '@/helpers/params'
import { sanitizer } from '@/helpers/sanitizer'
import {
  isPasswordEvent,
  isSignInEvent,
  useAccountVerifyOtpMutation,
  useResetPasswordVerifyOtp,
  useSendOtpMutation,
} from '../api/otp'
import { accountRequests, getDecriptedData } from '../api/requests'
import type { OtpRouteParams } from '../params'
import { type SentOtp, validateDataSendOtp } from '../rules/otp'
import { openAfterOtp } from './otp'
import { showPopupErrorSignal } from './otpNotices'
import { useReadOtp } from './sms'

export interface CodePageProps {
  sent: SentOtp
  params: OtpRouteParams
}

const MAX_LOST_ANSWERS = 3

/** What both pages of a sent code share: its counters, the time until the next one, and the way to it. */
export function useSentOtp({ sent, params }: CodePageProps) {
  const sendOtpMutation = useSendOtpMutation()
  const send = (lostAnswers = 0): Promise<void> =>
    sendOtpMutation.mutateAsync([
      sent.request,
      {
        params,
        replace: true,
        onLostAnswer:
          lostAnswers < MAX_LOST_ANSWERS
            ? () => showPopupErrorSignal(() => send(lostAnswers + 1).catch(() => {}))
            : undefined,
      },
    ])

  return {
    ...validateDataSendOtp(sent.answer),
    countdownTimer: useCountdown(sent.nextAt),
    sendOtpMutation,
    send: () => send(),
  }
}

/** Checks a code in the way of its event. What the answer brings (a session, a token for a new password) is taken. */
function useVerification({ request }: SentOtp) {
  const account = useAccountVerifyOtpMutation()
  const password = useResetPasswordVerifyOtp()
  const { msisdn, event } = request

  return async (otp: string): Promise<TokenRecord['notif_data']> => {
    if (isSignInEvent(event)) {
      const answer = await account.mutateAsync({ otp, type: 'verification', handphone: msisdn, phone_number: msisdn })
      return getDecriptedData(answer).notif_data
    }
    if (isPasswordEvent(event)) await password.mutateAsync({ code: otp, msisdn, event })
    // No token comes of these: the backend remembers what was proven.
    else await accountRequests.validateOtp({ ...request, otp })
    return undefined
  }
}

/** The page on which a received code is entered. */
export function useOtp(page: CodePageProps) {
  const { sent, params } = page
  const series = useSentOtp(page)
  const verify = useVerification(sent)
  const [otpValue, setOtpValue] = useState('')
  const [errorMessage, setErrorMessage] = useState('')

  const enter = (text: string) => {
    setOtpValue(sanitizer.sanitizeNumberOnly(text))
    setErrorMessage('')
  }
  /** Rejects when the code is wrong: the page counts that. */
  const submit = blocking(async (otp: string) => {
    try {
      const notice = await verify(otp)
      openAfterOtp(sent.request.event, { ...params, notificationData: params.notificationData ?? notice })
    } catch (error) {
      if (!isRefusedFor(error, 'WRONG_CODE')) return defaultError(error)
      setErrorMessage(getErrorMsg(error))
      throw error
    }
  })

  useReadOtp(sent.nextAt, (otp) => {
    if (!series.isOtpAutoSubmit) return
    enter(otp)
    submit(otp).catch(() => {})
  })

  return {
    ...series,
    form: { otpValue, setOtpValue: enter, errorMessage },
    isSubmitError: Boolean(errorMessage),
    submit: () => submit(otpValue),
    navigateToChangePhoneNumber: () =>
      RootNavigation.navigate('UserChangePhoneNumberOtp', {
        title: 'Ganti Nomor HP',
        formType: 'phone',
        username: sent.request.msisdn,
        isChangeNumber: true,
        otpParams: params,
      }),
  }
}
