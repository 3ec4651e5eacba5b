import type { CdbProfileRecord } from '@/data/records/profile/cdbProfile'
import type { DownloadDataRequest, PrivacyPolicyVersion } from '@/data/records/profile/privacy'
import type { ProfileRecord, UserAddress } from '@/data/records/profile/profile'
import type {
  ProfileProgressData,
  ProfileProgressSaveBody,
  ProfileProgressSaved,
  ProfileWithForm,
} from '@/data/records/profile/profileForm'
import type { SocialLoginRequest } from '../records/account'
import { get, post, upload } from './define'
import type { CityRecord, PlaceRecord, ProvinceRecord } from './location'

type Id = number | string

export const profileEndpoints = {
  agreePrivacyPolicy: post<{ title?: string; content?: string } | null, { agreement: 1; tnc_version?: string }>({
    sets: true,
  }),
  changeAvatar: upload<string, { file: Blob }>({ sets: true }),
  connectSocialMedia: post<null, SocialLoginRequest & { photo?: string | null }>({ sets: true }),
  disconnectSocialMedia: post<null, { socialType: string }>({ sets: true }),
  downloadData: post<null, DownloadDataRequest>({ changes: true, isPrivate: true }),
  emailVerification: post<null>({ changes: true, isPrivate: true }),
  getCdbProfile: get<CdbProfileRecord>(),
  getCityByProvince: get<CityRecord[], { province_code: Id | null }>(),
  getPrivacyPolicyHistory: get<PrivacyPolicyVersion[]>(),
  getProfile: get<ProfileRecord>(),
  getProfileWithFormV2: get<ProfileWithForm>(),
  getProvince: get<ProvinceRecord[]>(),
  getReferralCode: get<{ code?: string }>({ sets: true }),
  getVillageByDistrict: get<PlaceRecord[]>(),
  logout: post<null>({ changes: true, isPrivate: true }),
  profileProgressForm: post<ProfileProgressData>(),
  saveGeneralQuestActivity: post<null, { name: string }>({ changes: true, isPrivate: true }),
  saveProfileProgress: post<ProfileProgressSaved, ProfileProgressSaveBody>({ sets: true }),
  saveUserAddress: post<null, Omit<UserAddress, 'id'>>({ sets: true }),
  /** One member for each value; a choice or a place goes as its code and its name. */
  updateCdbProfile: post<null, Record<string, unknown>>({ sets: true }),
  /** Every answer of the older form by its name; a choice as its code. */
  updateProfileFormV3: post<Pick<ProfileRecord, 'completed'>, Record<string, unknown>>({ sets: true }),
  userAddressList: get<UserAddress[]>(),
}
