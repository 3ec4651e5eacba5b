import { blocking } from '@/data/blocking'
import { RootNavigation } from '@/data/navigation/root'
import { defaultError } from '@/data/popups'
import { rodanaPushNotification } from '@/data/push/display'
import type { OtpEvent, OtpSendRequest, OtpSendResult } from '@/data/records/account'
import type { CommonError } from '@/data/records/reply'
import { createCommonError } from '@/data/request/errors'
import { getTokenFromRedux } from '@/data/request/token'
import { store } from '@/data/store'
import { OTPConfig } from '@/helpers/codes'
import { normalizeBoolean } from '@/helpers/params'
import { accountRequests } from '../api/requests'
import type { NewPinParams, OtpRouteParams } from '../params'
import { navigateToKiravaPin, setUserHasLoginPin } from '../pin/pin'
import { OTP_ERROR, type OtpLock, otpRefusal, validateDataSendOtp } from '../rules/otp'
import { isPayment } from '../rules/pin'
import { navigateToOtpVerificationLock } from './otpNotices'
import { SMS } from './sms'

export interface OtpRoadOptions {
  /** Goes along to the code page, beside what the answer says. */
  params?: OtpRouteParams
  /** The code page takes the place of the page on display. */
  replace?: boolean
  /** What to say when the backend answers with nothing. */
  emptyMessage?: string
  /** Takes over the failures that another try may mend; limits and errors that the backend states never come here. */
  onLostAnswer?: (failure: unknown) => void
}

/**
 * Has a one-time code sent and opens the page that takes it: the code page, or the one for a person's own SMS. Every
 * road that proves a number or an address begins here. It shows its failures itself, the lock of used-up codes among
 * them, and resolves to whether a code page is open.
 */
export const startOtpRoad: (request: OtpSendRequest, options?: OtpRoadOptions) => Promise<boolean> = blocking(
  async (request: OtpSendRequest, options: OtpRoadOptions = {}) => {
    try {
      await SMS.init().catch(() => {})
      const { data } = await accountRequests.sendOtp(request)
      if (!data) throw createCommonError({ message: options.emptyMessage ?? NO_ANSWER })
      return openCodePage(request, data, options)
    } catch (error) {
      const tell = options.onLostAnswer ?? defaultError
      tell(error)
      return false
    }
  },
)

/** The confirmed e-mail address that an account's codes may go to. Without one, or without an answer, they go by phone. */
export async function emailForOtp(msisdn: string, event: OtpEvent): Promise<string | undefined> {
  const reply = await accountRequests.checkEmail({ event, msisdn }).catch(() => undefined)
  return normalizeBoolean(reply?.data?.otp_with_email) ? reply?.data?.email : undefined
}

const NO_ANSWER = 'Terjadi kesalahan saat melakukan OTP, silahkan coba lagi!'

/** Opens the page of a code that is on its way; false when the answer says that none is. */
export function openCodePage(
  request: OtpSendRequest,
  answer: OtpSendResult,
  { params, replace }: OtpRoadOptions,
): boolean {
  const flags = validateDataSendOtp(answer)
  const refusal = otpRefusal(flags)
  if (refusal) {
    showRefusal(refusal, request.event)
    return false
  }
  if (flags.isSmsOtp && !flags.isSmsOtpValidData)
    throw createCommonError({ message: 'Data SMS tidak lengkap, silahkan coba lagi!' })

  const page = flags.isSmsOtp ? 'SmsOtp' : 'OtpScreen'
  const nextAt = Date.now() + (flags.timeSecond ?? OTPConfig.RESENT_OTP_TIME) * 1000
  const isOpen = RootNavigation.isScreenFocused(page)
  RootNavigation[replace && !isOpen ? 'replace' : 'navigate'](page, { ...params, sent: { request, answer, nextAt } })
  return true
}

const FOR_WAY_IN: OtpEvent[] = ['register', 'login', 'reset-password']

function showRefusal(refusal: CommonError, event: OtpEvent) {
  if (refusal.type !== OTP_ERROR) return defaultError(refusal)
  const { attempt, nextDay, type }: OtpLock = refusal.data
  navigateToOtpVerificationLock({ attempt, isNextDay: nextDay, type, isSignedIn: !FOR_WAY_IN.includes(event) })
}

/** Where a right code leads. Whatever it proves, the backend knows already. */
export function openAfterOtp(event: OtpEvent, params: OtpRouteParams) {
  const { notificationData, nextPage, nextPageParams, isFromPasswordConfirmation = false } = params
  // Whoever forgot the password isn't signed in yet: the new password will tell.
  if (event !== 'reset-password') setUserHasLoginPin()
  showNotice(notificationData)
  switch (event) {
    case 'register':
    case 'login':
      // Nothing of the way in stays beneath: somebody is signed in now.
      return RootNavigation.reset('UserRegisterSuccess')
    case 'reset-password':
    case 'change-password':
      return RootNavigation.replace('UserNewPassword', {
        formType: 'newPassword',
        isLogin: event === 'change-password' || isFromPasswordConfirmation,
        isFromPasswordConfirmation,
      })
    case 'change-phonenumber':
      return RootNavigation.replace('ProfileChangeNumberSuccess')
    case 'event-email-verification':
      if (!nextPage) return
      // The page that offered the code is done with, too.
      RootNavigation.navigate('EmailOtpCheckScreen', params)
      return RootNavigation.replace(nextPage, nextPageParams)
    case 'reset-pin':
      return openNewPin(params.kiravaPinRouteParams)
  }
}

/** The same for somebody who went back before the answer came, and may be doing something else. */
export function openAfterLateOtp(event: OtpEvent, params: OtpRouteParams) {
  if (event === 'register' || event === 'login') openAfterOtp(event, params)
  // The number is the account's by now. What a code only allows can be asked for once more.
  else if (event === 'change-phonenumber') RootNavigation.visit('ProfileChangeNumberSuccess')
}

/** A tap on it opens the privacy notice: that takes somebody who is signed in, so it comes after a PIN that is still to be made. */
function showNotice({ title, content }: OtpRouteParams['notificationData'] = {}) {
  if (!title || !content) return
  whenSignedIn(() =>
    rodanaPushNotification.showNotification({
      notification: { title, body: content },
      data: { navigate: 'PrivacyPolicyLanding', event_type: 'press' },
    }),
  )
}

/** At once, or at the end of a way in that is still going on; given up, it comes to nothing. */
function whenSignedIn(act: () => unknown) {
  if (getTokenFromRedux(store.getState())) return void act()
  const stop = store.subscribe(() => {
    const state = store.getState()
    if (state.userFlow.isTokenPending) return
    stop()
    if (getTokenFromRedux(state)) act()
  })
}

/**
 * The forgotten PIN is gone; nothing is left but the way to a new one. Those who pay find the page beneath on which they
 * began.
 */
export function openNewPin(params: NewPinParams = {}) {
  const isPaying = isPayment(params.usecase)
  // Closes the pages of the code, and takes the place of the one that asked for the forgotten PIN.
  if (isPaying) RootNavigation.navigate('KiravaPin')
  RootNavigation[isPaying ? 'replace' : 'reset']('GlobalConfirmationContainer', {
    title: 'Akun berhasil diverifikasi',
    description: 'Silahkan lanjut untuk membuat Kirava PIN yang baru',
    imgName: 'img-verify-success',
    isImageLarge: true,
    buttonName: 'Lanjut Buat Kirava PIN',
    onPressCta: () => navigateToKiravaPin({ ...params, activeState: 'create', resetPin: true }, isPaying),
  })
}
