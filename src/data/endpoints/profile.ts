import type { DownloadDataRequest, PrivacyPolicyVersion } from '../records/privacy'
import type { ProfileRecord, UserAddress } from '../records/profile'
import type {
  ProfileProgressData,
  ProfileProgressSaveBody,
  ProfileProgressSaved,
  ProfileWithForm,
} from '../records/profileForm'
import { get, post, upload } from './define'
import type { CityRecord, PlaceRecord, ProvinceRecord } from './location'

export const profileEndpoints = {
  agreePrivacyPolicy: post<{ title?: string; content?: string } | null>(),
  changeAvatar: upload<string>(),
  connectSocialMedia: post(),
  disconnectSocialMedia: post(),
  downloadData: post<null, DownloadDataRequest>(),
  emailVerification: post<null>(),
  getCdbProfile: get(),
  getCityByProvince: get<CityRecord[]>(),
  getPrivacyPolicyHistory: get<PrivacyPolicyVersion[]>(),
  getProfile: get<ProfileRecord>(),
  getProfileWithFormV2: get<ProfileWithForm>(),
  getProvince: get<ProvinceRecord[]>(),
  getReferralCode: get<{ code?: string }>(),
  getVillageByDistrict: get<PlaceRecord[]>(),
  logout: post<null>(),
  profileProgressForm: post<ProfileProgressData>(),
  saveGeneralQuestActivity: post<null, { name: string }>(),
  saveProfileProgress: post<ProfileProgressSaved, ProfileProgressSaveBody>(),
  saveUserAddress: post<null, Omit<UserAddress, 'id'>>(),
  updateCdbProfile: post(),
  updateProfileFormV3: post(),
  userAddressList: get<UserAddress[]>(),
}
