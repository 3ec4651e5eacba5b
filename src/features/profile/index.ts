export { type PrivacyPolicyDocument, PrivacyPolicyPopupPage } from './components/PrivacyPolicyPopupPage'
export { openProfile } from './openProfile'
