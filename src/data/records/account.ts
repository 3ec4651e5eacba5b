import type { ServerFlag } from './profile/profile'

/** A text from the backend that is encrypted with the answer key; deciphered it is the JSON of `Content`. */
export type Sealed<Content> = string & { readonly content?: Content }

/** Why a one-time code is asked for. */
export type OtpEvent =
  | 'register'
  | 'login'
  | 'reset-password'
  | 'change-password'
  | 'change-phonenumber'
  | 'reset-pin'
  | 'event-email-verification'
  | 'delete-account'

export type OtpChannel = 'sms' | 'whatsapp' | 'email'

export interface OtpSendRequest {
  /** The phone number, or for the password roads also the e-mail address, that the code is about. */
  msisdn: string
  /** Only for a change of number. */
  new_msisdn?: string
  /** Given when the code is to go by e-mail. */
  email?: string
  event: OtpEvent
}

export interface OtpSendResult {
  info?: { type?: OtpChannel; msisdn?: string; event?: OtpEvent }
  setting?: { sms_third_party?: string; is_whatstapp_only?: ServerFlag; default_otp?: string }
  rules?: {
    attempt?: { counter?: number; max_attempt?: number; is_max_attempt?: ServerFlag; next_in_second?: number }
    daily_attempt?: { counter?: number; max_attempt?: number; is_max_daily_attempt?: ServerFlag }
    error?: { title?: string; message?: string }
  }
  /** In SMS-sending mode: what the person has to send, and where to. */
  sms_data?: { phone_number?: string; template?: string }
}

export interface OtpValidateRequest extends OtpSendRequest {
  otp: string
}

/** How far the SMS is that the person has to send; once verified, with the token that the event's road goes on with. */
export interface SmsOtpResult {
  state?: 'verified' | 'waiting' | 'changed' | 'expired'
  token?: string
}

/** The sealed content of every answer that signs somebody in or hands out a token. */
export interface TokenRecord {
  token: string
  /** A notice that is shown as a local notification. */
  notif_data?: { title: string; content: string }
}

/** What the older code requests answer with, and refuse with in `data`. */
export interface CodeRequested {
  is_whatsapp_only: ServerFlag
}

export interface LoginRequest {
  username: string
  password: string
  type: 'phone' | 'email'
}

export interface SocialLoginRequest {
  socialType: 'google' | 'facebook'
  socialId: string
  email?: string | null
  /** Proves that the account is the sender's. */
  idToken: string
}

export interface RegisterRequest {
  name: string
  phone_number: string
  email: string
  latitude: number | null
  longitude: number | null
  province_code: string | null
  province_id: number | null
  city_code: string | null
  city_id: number | null
  password: string | null
  password_confirmation: string | null
  referral_code: string | null
  is_agree_tnc: boolean
  is_accept_promo: boolean
  social_media: { type: string; id: string; photo?: string | null; email?: string | null; idToken?: string } | null
  agreed_tnc_version?: string | null
  ktp?: string | null
}
