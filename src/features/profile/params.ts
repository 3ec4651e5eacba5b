import type { UserAddress } from '@/data/hooks/useAddressPicker'

export type AddressPickerParams =
  { selectedItem?: UserAddress; onPressItem?: (address: UserAddress) => void } | undefined
