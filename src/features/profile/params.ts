import type { UserAddress } from '@/data/hooks/useAddressPicker'
import type { NavTarget } from '@/data/navigationHelpers'

export type AddressPickerParams =
  { selectedItem?: UserAddress; onPressItem?: (address: UserAddress) => void } | undefined

export type ProfileDetailParams = { tabIndex?: number } | undefined

export interface ProfileSuccessParams {
  title?: string
  description?: string
  /** The address of a picture, or its name. */
  image?: string
  point?: number
  /** Without it the row of these points is left out. */
  pointLabel?: string
  nextPoint?: number
  nextPointTitle?: string
  /** Without it there is no next step to earn points with. */
  nextStep?: string
  buttonLabel?: string
  /** Where the button leads. */
  nextNavigation?: NavTarget
}

/** An earlier version of the privacy notice; without it the present one. */
export type PolicyParams = { id?: number | string; createdAt?: string } | undefined

export type ReferralParams = { referral_code?: string } | undefined

export type PointsGainedParams = { point?: number | string; fromScreen?: string } | undefined

export type ProfileEditParams =
  | {
      /** The record of the dealers' customer database instead of the profile. */
      isCdb?: boolean
      /** Reminds of the driving licence once the page has loaded. */
      showModal?: boolean
    }
  | undefined
