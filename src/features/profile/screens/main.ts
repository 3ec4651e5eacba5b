export { Profile } from './Profile'
export { ProfileDetail as ProfileDetailV3 } from './ProfileDetail'
export { ProfileSetting } from './ProfileSetting'
export { ProfileSuccessConfirmation } from './ProfileSuccessConfirmation'
