import { feature, screen } from '@/data/navigation/feature'
import type { AddressPickerParams, ProfileDetailParams, ProfileSuccessParams } from './params'

export const profileFeature = feature(() => import('./screens'), {
  ProfileDetailV3: screen<ProfileDetailParams>(),
  ProfileSuccessConfirmation: screen<ProfileSuccessParams | undefined>({ internal: true }),
  ProfileQr: screen(),
  ProfileDetail: screen(),
  ProfileChangePassword: screen({ internal: true }),
  CustomerDownloadDataConfirmation: screen(),
  ProfileSetting: screen(),
  ProfileYearly: screen(),
  ProfileEdit: screen(),
  ProfileChangePhoneNumber: screen(),
  ProfileChangeNumber: screen(),
  ProfileChangeNumberSuccess: screen(),
  ProfileReferal: screen(),
  ProfileSuccess: screen(),
  PrivacyPolicyLanding: screen(),
  PrivacyPolicyContent: screen(),
  PrivacyPolicyHistory: screen(),
  CustomerDownloadData: screen(),
  SuccessDownloadData: screen(),
  AddressPickerContainer: screen<AddressPickerParams>({ internal: true }),
  ProfileSocialMedia: screen(),
})
