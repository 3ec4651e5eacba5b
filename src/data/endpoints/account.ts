import type {
  CodeRequested,
  LoginRequest,
  OtpEvent,
  OtpSendRequest,
  OtpSendResult,
  OtpValidateRequest,
  RegisterRequest,
  Sealed,
  SmsOtpResult,
  SocialLoginRequest,
  TokenRecord,
} from '../records/account'
import { get, post, secure } from './define'

type Phone = { phone_number: string }
type NewNumber = { msisdn: string; type: string }

export const accountEndpoints = {
  /** The answer's top-level `is_captcha` says whether the puzzle has to be solved. */
  captchaSecure: secure<null, RegisterRequest>(),
  checkEmailVerifiedForOtp: secure<
    Sealed<{ otp_with_email: 1; email: string }> | null,
    { event: OtpEvent; msisdn: string }
  >(),
  consumeOTPLogin: post<Sealed<TokenRecord>, { phone_number: string; otp: string }>(),
  consumeOtpSecure: secure<
    Sealed<TokenRecord>,
    { otp: string; type: string; handphone: string; phone_number: string }
  >(),
  deleteUser: post<null, Record<string, never>>(),
  deleteUserSecured: secure<null, { pin: string; password: string }>(),
  /** The answer carries the one-use token for the new password. */
  forgetConfirmation: post<Sealed<TokenRecord>, { email: string; code: string }>(),
  forgetSendEmail: post<null, { email: string }>(),
  getProfilePhone: get<Phone>(),
  getSecureProfilePhone: secure<Phone, { data: null }>(),
  loginEmailSecure: secure<Sealed<TokenRecord>, LoginRequest>(),
  loginSecure: secure<Sealed<TokenRecord> | CodeRequested, LoginRequest>(),
  loginSecureWA: secure<CodeRequested, { msisdn: string }>(),
  loginSocialMediaSecure: secure<Sealed<TokenRecord>, SocialLoginRequest>(),
  postProfileUpdatePhone: post<null, { phone_number: string; otp_code: string; wa_update: unknown }>(),
  /** A workshop takes a voucher: its staff tell the code. */
  redeemVerify: post<null, { torve_code: string; inventory_id: number | string; motorcycle?: unknown }>(),
  registerSecure: secure<Sealed<TokenRecord>, RegisterRequest>(),
  reqOtpUpdatePhone: post<CodeRequested, Phone>(),
  reqOtpUpdatePhoneWA: post<CodeRequested, Phone>(),
  requestOtpSecure: secure<CodeRequested, { data: null }>(),
  requestOtpSecureWA: secure<CodeRequested, { data: null }>(),
  /** The bearer is the one-use token that the code check handed out. */
  secureNewPassword: secure<Sealed<TokenRecord>, { password: string; password_confirmation: string }>(),
  secureReplacePhone: secure<CodeRequested, NewNumber>(),
  secureSendCode: secure<Sealed<TokenRecord>, { username: string }>(),
  secureUpdatePhone: secure<CodeRequested, NewNumber>(),
  secureUpdatePhoneWA: secure<CodeRequested, NewNumber>(),
  /** Without `msisdn` the bearer is the token of `secureSendCode`. Answers with the one-use token for the password. */
  secureVerifyCode: secure<Sealed<TokenRecord>, { code: string; msisdn: string; event: OtpEvent }>(),
  sendOtp: secure<Sealed<OtpSendResult>, OtpSendRequest>(),
  validateOtp: secure<null, OtpValidateRequest>(),
  validateSmsOtp: secure<Sealed<SmsOtpResult>, { msisdn: string; event: OtpEvent }>(),
}
