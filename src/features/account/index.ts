export { usePinActivityQuery, usePinStatusQuery } from './api/pin'
export { accountRequests, getDecriptedData, getTokenFromResponse } from './api/requests'
export { useLogoutMutation } from './api/session'
export { useSocialConnectMutation, useSocialDisconnectMutation } from './api/social'
export { type OtpRoadOptions, startOtpRoad } from './code/otp'
export { showMaxOTPAttempts } from './code/otpNotices'
export { askToDelete } from './deletion/askToDelete'
export type { PinGateParams, PinProof, PinUsecase } from './params'
export {
  isPinEnabledFromSetting,
  navigateToKiravaPin,
  navigateToKiravaPinWithValidation,
  navigateToOnboardingKiravaPin,
  navigateToSessionExpired,
  validateUserHasLoginPin,
} from './pin/pin'
export { navigateToLockedAccessLogin } from './pin/pinNotices'
export { showPopupAlreadyRegistered, showPopupCommonPassword } from './popups'
export { navigateToDashboard } from './signin/signIn'
export { useDeveloperTaps } from './signin/useDeveloperTaps'
