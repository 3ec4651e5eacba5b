import type { ProfileRecord } from '../records/profile'
import { get, post, upload } from './define'

export const profileEndpoints = {
  agreePrivacyPolicy: post(),
  changeAvatar: upload(),
  connectSocialMedia: post(),
  disconnectSocialMedia: post(),
  downloadData: post(),
  emailVerification: post(),
  getCdbProfile: get(),
  getCityByProvince: get(),
  getPrivacyPolicyHistory: get(),
  getProfile: get<ProfileRecord>(),
  getProfileWithFormV2: get(),
  getProvince: get(),
  getReferralCode: get(),
  getVillageByDistrict: get(),
  logout: post(),
  profileProgressForm: post(),
  saveGeneralQuestActivity: post(),
  saveProfileProgress: post(),
  saveUserAddress: post(),
  updateCdbProfile: post(),
  updateProfileFormV3: post(),
  userAddressList: get(),
}
