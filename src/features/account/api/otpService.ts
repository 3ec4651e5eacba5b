import { IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { encryptionService } from '@/data/services/encryptionService'

const { createSecureRequest } = encryptionService

/** One-time codes: asking for them and entering them. */
export const otpService = {
  requestForRegister: createSecureRequest(FETCH.requestOtpSecure, 'requestOtpForRegister'),
  requestForRegisterWA: createSecureRequest(FETCH.requestOtpSecureWA, 'requestOtpForRegisterWA'),
  requestForLogin: createSecureRequest(FETCH.loginSecure, 'requestOtpForLogin'),
  requestForLoginWA: createSecureRequest(FETCH.loginSecureWA, 'requestOtpForLoginWA'),
  /** The token in its answer stays sealed: `unseal` opens it. */
  verify: createSecureRequest(FETCH.consumeOtpSecure, 'verifyOtp'),
  resetPasswordVerifyOtp: createSecureRequest(FETCH.secureVerifyCode, 'resetPasswordVerifyOtp'),
  sendOtp: createSecureRequest(FETCH.sendOtp, 'sendOtp', true),
  validateOtp: createSecureRequest(FETCH.validateOtp, 'validateOtp', true),
  validateSmsOtp: createSecureRequest(FETCH.validateSmsOtp, 'validateSmsOtp', true),
  checkEmail: createSecureRequest(FETCH.checkEmailVerifiedForOtp, 'checkEmail', true, IMPATIENT),
}
