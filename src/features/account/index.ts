export { usePinActivityQuery, usePinStatusQuery } from './api/pin'
export { accountRequests, getDecriptedData, getTokenFromResponse } from './api/requests'
export { useLogoutMutation } from './api/session'
export { useSocialConnectMutation, useSocialDisconnectMutation } from './api/social'
export { askToDelete } from './deletion'
export { type OtpRoadOptions, startOtpRoad } from './otp'
export { showMaxOTPAttempts } from './otpNotices'
export type { PinGateParams, PinProof, PinUsecase } from './params'
export {
  isPinEnabledFromSetting,
  navigateToKiravaPin,
  navigateToKiravaPinWithValidation,
  navigateToOnboardingKiravaPin,
  navigateToSessionExpired,
  validateUserHasLoginPin,
} from './pin'
export { navigateToLockedAccessLogin } from './pinNotices'
export { showPopupAlreadyRegistered, showPopupCommonPassword } from './popups'
export { navigateToDashboard } from './signIn'
export { useDeveloperTaps } from './useDeveloperTaps'
