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
