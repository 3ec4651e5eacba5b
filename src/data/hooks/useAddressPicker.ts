import { NAVIGATION_LIST } from '@/data/navigation/list'
import { RootNavigation } from '@/data/navigation/root'

/** A saved address of the signed-in person. */
export interface UserAddress {
  id?: number | string
  /** What the person calls it: "Rumah". */
  label?: string
  customer_address?: string
  customer_address_notes?: string
  address_lat?: number | string
  address_long?: number | string
  is_primary?: number | string
}

interface Options {
  selectedItem?: UserAddress
  onSelectItem?: (address: UserAddress) => void
}

/** Lets the person choose one of the saved addresses. */
export const useAddressPicker = ({ selectedItem, onSelectItem }: Options) => ({
  open: () =>
    RootNavigation.navigate<string>(NAVIGATION_LIST.ADDRESS_PICKER, {
      selectedItem,
      onPressItem: (address: UserAddress) => onSelectItem?.(address),
    }),
})
