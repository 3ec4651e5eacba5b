import { CommonActions } from '@react-navigation/native'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { useNavigation } from '@/data/navigation/useNavigation'
import type { VoucherRecord } from '@/data/records/voucher'
import { CardVoucher } from '@/ui/cards/CardVoucher'
import { voucherTexts } from '../rules/confirmation'

/** Opens the list of vouchers; a single one that is chosen already is shown at once, with the list beneath it. */
export function openVouchers(
  navigation: Pick<ScreenNavigation, 'dispatch'>,
  params: object,
  [voucherData, ...more]: VoucherRecord[] = [],
) {
  const pages = [{ name: 'BookingVoucher', params }]
  if (voucherData && !more.length) pages.push({ name: 'BookingVoucherDetail', params: { ...params, voucherData } })
  navigation.dispatch((state) => {
    const routes = [...state.routes, ...pages]
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as typeof state)
  })
}

interface Props {
  chosen: VoucherRecord[]
  /** How many there are to choose from. */
  available?: number
  /** What the list is opened with. */
  picker: object
  isLocked: boolean
}

/** The vouchers of a service, and the way to the others. */
export function ServiceVouchers({ chosen, available, picker, isLocked }: Props) {
  const navigation = useNavigation()
  return (
    <CardVoucher
      {...voucherTexts(chosen, available)}
      border
      shadow={false}
      icon="iconVoucherYellow"
      iconDisabled="iconVoucherGray"
      righIcon={isLocked ? null : 'iconRightArrow'}
      selected={chosen.length > 0}
      disable={isLocked}
      btnDisabled={isLocked}
      onPress={() => openVouchers(navigation, picker, chosen)}
      onPressAction={() => openVouchers(navigation, picker)}
    />
  )
}
