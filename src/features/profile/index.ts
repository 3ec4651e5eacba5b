export { type PrivacyPolicyDocument, PrivacyPolicyPopupPage } from './components/PrivacyPolicyPopupPage'
