import { blocking } from '@/data/blocking'
import type { Sealed, TokenRecord } from '@/data/records/account'
import type { Reply } from '@/data/records/reply'
import { unseal } from '@/data/request/secure'
import { otpService } from './otpService'
import { userService } from './userService'

/**
 * The requests that carry a password, a number or a code, each in the encrypted envelope. They show no failure: that is
 * the caller's. A token comes back sealed; `getTokenFromResponse` opens it.
 */
export const accountRequests = {
  requestLogin: blocking(userService.requestLogin),
  requestLoginEmail: blocking(userService.requestLoginEmail),
  requestLoginSocialMedia: blocking(userService.requestLoginSocialMedia),
  requestRegister: blocking(userService.requestRegister),
  checkCaptcha: blocking(userService.checkCaptcha),
  requestSecurePhone: blocking(userService.requestSecurePhone),
  requestSecureNewPassword: blocking(userService.requestSecureNewPassword),

  requestLoginOtp: blocking(otpService.requestForLogin),
  requestLoginOtpWA: blocking(otpService.requestForLoginWA),
  requestSecureRegisterOtp: blocking(otpService.requestForRegister),
  requestSecureRegisterOtpWA: blocking(otpService.requestForRegisterWA),
  requestSecureConsumeOtp: blocking(otpService.verify),
  requestSecureSendCode: blocking(userService.requestSecureSendCode),
  requestSecureVerifyCode: blocking(userService.requestSecureVerifyCode),
  requestSecureUpdatePhone: blocking(userService.requestSecureUpdatePhone),
  requestSecureUpdatePhoneWA: blocking(userService.requestSecureUpdatePhoneWA),
  requestSecureReplacePhone: blocking(userService.requestSecureReplacePhone),
}

export type TokenAnswer = Reply<Sealed<TokenRecord>>

/** What an answer that hands out a token holds; an empty record when it can't be opened. */
export const getDecriptedData = ({ data }: TokenAnswer): Partial<TokenRecord> => unseal(data) ?? {}

/** The token of such an answer, or null when it brings none. An answer that can't be opened is a failure. */
export function getTokenFromResponse({ data }: TokenAnswer): string | null {
  const record = unseal(data)
  if (!record) throw new Error('Jawaban server tidak dapat dibaca, silakan coba lagi')
  return record.token ?? null
}
