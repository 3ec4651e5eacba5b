export { usePinActivityQuery, usePinStatusQuery, validateUserHasLoginPin } from './pinRecords'
export {
  navigateToKiravaPin,
  navigateToLockedAccessLogin,
  navigateToOnboardingKiravaPin,
  navigateToSessionExpired,
  type PinGateParams,
} from './pinRoads'
