export { useProfileProgressFormQuery } from './api/progress'
export { openDataDownload } from './privacy/openDataDownload'
export { PrivacyPolicyPopupPage } from './privacy/PrivacyPolicyPopupPage'
export { ProfileProgressEntry } from './progress/ProfileProgressEntry'
