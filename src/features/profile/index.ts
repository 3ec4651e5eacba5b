export { type PrivacyPolicyDocument, PrivacyPolicyPopupPage } from './components/PrivacyPolicyPopupPage'
export { ProfileProgressEntry } from './components/ProfileProgressEntry'
export { openProfile } from './openProfile'
