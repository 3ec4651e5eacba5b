import { type Content, FETCH } from '@/data/fetch'
import { getAuthToken } from '@/data/request/token'
import { encryptionService } from '@/data/services/encryptionService'

const { createSecureRequest } = encryptionService

/** Signing in and out, and what belongs to the account itself. */
export const authService = {
  login: createSecureRequest(FETCH.loginSecure, 'login'),
  register: createSecureRequest(FETCH.registerSecure, 'register'),
  socialMediaLogin: createSecureRequest(FETCH.loginSocialMediaSecure, 'login'),
  socialMediaConnect: (body: Content<'connectSocialMedia'>) => FETCH.connectSocialMedia({}, body),
  socialMediaDisconnect: (body: Content<'disconnectSocialMedia'>) => FETCH.disconnectSocialMedia({}, body),
  /** Tells the backend. The session on this device ends with `endSession`. */
  logout: () => FETCH.logout({ occasion: getAuthToken() }, {}),
  deleteAccount: () => FETCH.deleteUser({ tempToken: true }, {}),
  deleteAccountSecured: (body: Content<'deleteUserSecured'>) => FETCH.deleteUserSecured({ tempToken: true }, body),
}
