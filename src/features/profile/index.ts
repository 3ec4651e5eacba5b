export { useProfileProgressFormQuery } from './api/progress'
export { askForOwnData } from './privacy/askForOwnData'
export { PrivacyPolicyPopupPage } from './privacy/PrivacyPolicyPopupPage'
export { ProfileProgressEntry } from './progress/ProfileProgressEntry'
