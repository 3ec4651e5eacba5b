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
import type { ServerFlag } from '../records/profile/profile'
import { get, post, secure, type With } from './define'

type Phone = { phone_number: string }
/** An account that isn't verified yet gets a token for the road to its code only. */
type SignedIn = With<Sealed<TokenRecord>, { is_verified: ServerFlag }>
type NewNumber = { msisdn: string; type: string }

export const accountEndpoints = {
  /** Whether the puzzle has to be solved. */
  captchaSecure: secure<With<null, { is_captcha: ServerFlag }>, RegisterRequest>(),
  checkEmailVerifiedForOtp: secure<
    Sealed<{ otp_with_email: 1; email: string }> | null,
    { event: OtpEvent; msisdn: string }
  >(),
  consumeOTPLogin: post<SignedIn, { phone_number: string; otp: string }>({ changes: true, isPrivate: true }),
  consumeOtpSecure: secure<SignedIn, { otp: string; type: string; handphone?: string; phone_number?: string }>({
    no: 'WRONG_CODE',
    changes: true,
    isPrivate: true,
  }),
  deleteUser: post<null, Record<string, never>>({ changes: true, isPrivate: true }),
  deleteUserSecured: secure<null, { pin?: string; password?: string }>({ changes: [], isPrivate: true }),
  /** The answer may carry a one-use token for the new password. */
  forgetConfirmation: post<Sealed<TokenRecord> | null, { email: string; code: string }>({
    no: 'WRONG_CODE',
    changes: true,
    isPrivate: true,
  }),
  forgetSendEmail: post<null, { email: string }>({ sets: true }),
  getProfilePhone: get<Phone>(),
  getSecureProfilePhone: secure<Phone, { data: null }>(),
  loginEmailSecure: secure<SignedIn, LoginRequest>({ changes: true, isPrivate: true }),
  /** With `msisdn` alone it asks for a login code instead. */
  loginSecure: secure<
    With<Sealed<TokenRecord> | CodeRequested, { is_verified?: ServerFlag }>,
    Partial<LoginRequest> & { msisdn?: string }
  >({
    changes: true,
    isPrivate: true,
  }),
  loginSecureWA: secure<CodeRequested, { msisdn: string }>({ sets: true }),
  loginSocialMediaSecure: secure<SignedIn, SocialLoginRequest>({ changes: true, isPrivate: true }),
  postProfileUpdatePhone: post<null, { phone_number: string; otp_code: string; wa_update: unknown }>({
    changes: true,
    isPrivate: true,
  }),
  /** A workshop takes a voucher: its staff tell the code. */
  redeemVerify: post<null, { torve_code: string; inventory_id: number | string; motorcycle?: unknown }>({
    changes: ['inventory_id'],
    seenIn: 'Voucher Saya',
  }),
  registerSecure: secure<SignedIn, RegisterRequest>({ changes: true, isPrivate: true }),
  reqOtpUpdatePhone: post<CodeRequested, Phone>({ sets: true }),
  reqOtpUpdatePhoneWA: post<CodeRequested, Phone>({ sets: true }),
  requestOtpSecure: secure<CodeRequested, { data: null }>({ sets: true }),
  requestOtpSecureWA: secure<CodeRequested, { data: null }>({ sets: true }),
  /** The bearer is the one-use token, where the code check handed one out. */
  secureNewPassword: secure<SignedIn, { password: string; password_confirmation: string }>({
    changes: [],
    isPrivate: true,
  }),
  secureReplacePhone: secure<CodeRequested, NewNumber>({ sets: true }),
  secureSendCode: secure<Sealed<TokenRecord>, { username: string }>({ sets: true }),
  secureUpdatePhone: secure<CodeRequested, NewNumber>({ sets: true }),
  secureUpdatePhoneWA: secure<CodeRequested, NewNumber>({ sets: true }),
  /** Without `msisdn` the bearer is the token of `secureSendCode`. Answers as `forgetConfirmation`. */
  secureVerifyCode: secure<Sealed<TokenRecord> | null, { code: string; msisdn?: string; event?: OtpEvent }>({
    no: 'WRONG_CODE',
    changes: true,
    isPrivate: true,
  }),
  sendOtp: secure<Sealed<OtpSendResult>, OtpSendRequest>({ sets: true }),
  validateOtp: secure<null, OtpValidateRequest>({ no: 'WRONG_CODE', changes: true, isPrivate: true }),
  /**
   * Whether the SMS that `sendOtp` had prescribed has arrived, and then a token. Whoever knows a phone number can ask
   * this: only the phone that asked for that SMS, by the `device.uniqueId` of both sealed requests, may be told.
   */
  validateSmsOtp: secure<Sealed<SmsOtpResult>, { msisdn: string; event: OtpEvent }>({ changes: true, isPrivate: true }),
}
