// The loyalty PIN.
export { KiravaPin } from './KiravaPin'
export { OnboardingKiravaPin } from './OnboardingKiravaPin'
export { SessionExpired } from './SessionExpired'
