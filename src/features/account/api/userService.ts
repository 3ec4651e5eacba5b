import { FETCH } from '@/data/fetch'
import { encryptionService } from '@/data/services/encryptionService'

const { createSecureRequest } = encryptionService

/** Requests of the account that carry a credential, a phone number or a code. What is sealed in an answer stays so. */
export const userService = {
  requestSecurePhone: createSecureRequest(FETCH.getSecureProfilePhone, 'getPhone'),
  requestLogin: createSecureRequest(FETCH.loginSecure, 'login'),
  requestLoginEmail: createSecureRequest(FETCH.loginEmailSecure, 'loginEmail'),
  requestLoginSocialMedia: createSecureRequest(FETCH.loginSocialMediaSecure, 'loginSocialMedia'),
  requestRegister: createSecureRequest(FETCH.registerSecure, 'register'),
  checkCaptcha: createSecureRequest(FETCH.captchaSecure, 'captcha'),
  requestSecureSendCode: createSecureRequest(FETCH.secureSendCode, 'sendcode'),
  requestSecureVerifyCode: createSecureRequest(FETCH.secureVerifyCode, 'verifycode'),
  /** Goes with the token that the code check handed out, when one is held. */
  requestSecureNewPassword: createSecureRequest(FETCH.secureNewPassword, 'newpassword', false, { tempToken: true }),
  requestSecureUpdatePhone: createSecureRequest(FETCH.secureUpdatePhone, 'updatePhone'),
  requestSecureUpdatePhoneWA: createSecureRequest(FETCH.secureUpdatePhoneWA, 'updatePhoneWA'),
  requestSecureReplacePhone: createSecureRequest(FETCH.secureReplacePhone, 'replacePhone'),
}
