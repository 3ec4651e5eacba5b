import { CommonActions } from '@react-navigation/native'
import type { ScreenNavigation } from '@/data/navigation/feature'
import { voucherType } from '@/helpers/enums'
import { CardVoucher } from '@/ui/cards/CardVoucher'
import { takesVouchers, voucherTexts } from '../rules/confirmation'
import type { Order } from './useOrder'

interface Props {
  order: Order
  navigation: ScreenNavigation
}

/** The chosen vouchers, and the way to the others. */
export function VoucherChoice({ order, navigation }: Props) {
  const { booking, vouchers, totalVoucher } = order
  const isDisabled = !takesVouchers(booking)
  const picker = {
    name: 'BookingVoucher',
    params: { voucherType: voucherType.H2, bookingDate: booking.schedule?.date ?? null },
  }

  /** A single chosen voucher is shown at once, with the list beneath it. */
  const handlePressVoucherSelectionInput = (openDetail: boolean) => {
    const [voucherData, ...more] = vouchers
    const detail = { name: 'BookingVoucherDetail', params: { ...picker.params, voucherData } }
    navigation.dispatch((state) => {
      const routes = [...state.routes, picker, ...(openDetail && voucherData && !more.length ? [detail] : [])]
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as typeof state)
    })
  }

  return (
    <CardVoucher
      {...voucherTexts(vouchers, totalVoucher)}
      border
      shadow={false}
      icon="iconVoucherYellow"
      iconDisabled="iconVoucherGray"
      righIcon="iconRightArrow"
      selected={vouchers.length > 0}
      disable={isDisabled}
      btnDisabled={isDisabled}
      onPress={() => handlePressVoucherSelectionInput(true)}
      onPressAction={() => handlePressVoucherSelectionInput(false)}
    />
  )
}
