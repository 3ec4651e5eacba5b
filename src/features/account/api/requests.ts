import { IMPATIENT } from '@/data/blocking'
import { type Answer, type Content, FETCH } from '@/data/fetch'
import type { Sealed, TokenRecord } from '@/data/records/account'
import type { Reply } from '@/data/records/reply'
import { createSecureRequest, unseal } from '@/data/request/secure'

/**
 * The requests that carry a password, a number or a code, each in the encrypted envelope. They show no failure: that is
 * the caller's. A token comes back sealed; `getTokenFromResponse` opens it.
 */
export const accountRequests = {
  requestLogin: createSecureRequest(FETCH.loginSecure, 'login'),
  requestLoginSocialMedia: createSecureRequest(FETCH.loginSocialMediaSecure, 'loginSocialMedia'),
  requestRegister: createSecureRequest(FETCH.registerSecure, 'register'),
  checkCaptcha: createSecureRequest(FETCH.captchaSecure, 'captcha'),
  requestSecurePhone: createSecureRequest(FETCH.getSecureProfilePhone, 'getPhone'),
  requestSecureUpdatePhone: createSecureRequest(FETCH.secureUpdatePhone, 'updatePhone'),
  requestSecureUpdatePhoneWA: createSecureRequest(FETCH.secureUpdatePhoneWA, 'updatePhoneWA'),
  requestSecureReplacePhone: createSecureRequest(FETCH.secureReplacePhone, 'replacePhone'),
  /** Goes with the token that the code check handed out, when one is held. */
  requestSecureNewPassword: createSecureRequest(FETCH.secureNewPassword, 'newpassword', false, { tempToken: true }),
  requestSecureSendCode: createSecureRequest(FETCH.secureSendCode, 'sendcode'),
  requestSecureVerifyCode: createSecureRequest(FETCH.secureVerifyCode, 'verifycode'),

  requestForRegister: createSecureRequest(FETCH.requestOtpSecure, 'requestOtpForRegister'),
  requestForRegisterWA: createSecureRequest(FETCH.requestOtpSecureWA, 'requestOtpForRegisterWA'),
  requestForLoginWA: createSecureRequest(FETCH.loginSecureWA, 'requestOtpForLoginWA'),
  verify: createSecureRequest(FETCH.consumeOtpSecure, 'verifyOtp'),
  sendOtp: createSecureRequest(FETCH.sendOtp, 'sendOtp', true),
  validateOtp: createSecureRequest(FETCH.validateOtp, 'validateOtp', true),
  validateSmsOtp: createSecureRequest(FETCH.validateSmsOtp, 'validateSmsOtp', true),
  checkEmail: createSecureRequest(FETCH.checkEmailVerifiedForOtp, 'checkEmail', true, IMPATIENT),
}

export type TokenAnswer = Reply<Sealed<TokenRecord> | null>
export type SignInAnswer = Answer<'registerSecure'>

/** What an answer that hands out a token holds; an empty record when it can't be opened. */
export const getDecriptedData = ({ data }: TokenAnswer): Partial<TokenRecord> => unseal(data) ?? {}

/** The token of such an answer, or null when it brings none. An answer that can't be opened is a failure. */
export function getTokenFromResponse({ data }: TokenAnswer): string | null {
  const record = unseal(data)
  if (data && !record) throw new Error('Sedang ada gangguan. Silakan coba lagi.')
  return record?.token ?? null
}

export const deleteAccount = (proof: Content<'deleteUserSecured'>) =>
  FETCH.deleteUserSecured({ tempToken: true }, proof)

// The older roads, whose codes travel in the open

export const signInByCode = (phone_number: string | undefined, otp: string) =>
  FETCH.consumeOTPLogin({}, { phone_number, otp })
export const sendNewNumberCode = (phone_number: string | undefined, byWhatsapp: boolean) =>
  byWhatsapp ? FETCH.reqOtpUpdatePhoneWA({}, { phone_number }) : FETCH.reqOtpUpdatePhone({}, { phone_number })
export const changeNumber = (number: Content<'postProfileUpdatePhone'>) => FETCH.postProfileUpdatePhone({}, number)
export const sendPasswordCode = (email: string) => FETCH.forgetSendEmail({}, { email })
export const checkPasswordCode = (entry: Content<'forgetConfirmation'>) => FETCH.forgetConfirmation({}, entry)
/** The workshop's code takes a voucher. */
export const redeemByCode = (voucher: Content<'redeemVerify'>) => FETCH.redeemVerify({}, voucher)
