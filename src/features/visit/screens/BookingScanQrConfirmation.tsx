import { CommonActions } from '@react-navigation/native'
import type { ScreenProps } from '@/data/navigation/feature'
import { useKpbListQuery } from '@/data/queries/vouchers'
import { store, useAppSelector } from '@/data/store'
import { bookingAction } from '@/data/store/actions'
import type { BookingState } from '@/data/store/booking'
import { useBack } from '@/device/system/back'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { appMetrics } from '@/ui/theme'

export type ScanParams = { scanType?: 'oil' | 'sparepart' | 'default'; isGoBackToBookingDetail?: boolean } | undefined

const TEXTS = {
  oil: {
    title: 'Scan QR Code VTK Oil sekarang',
    description: 'Validasi keaslian oli dengan scan label QR code yang tertera pada kemasan oli',
  },
  sparepart: {
    title: 'Scan QR Code VTK Sparepart sekarang',
    description: 'Validasi keaslian sparepart dengan scan label QR code yang tertera pada kemasan sparepart',
  },
  default: {
    title: 'Scan QR Code VTK Oil & Sparepart sekarang',
    description:
      'Validasi keaslian oli dan sparepart dengan scan label QR code yang tertera pada kemasan oli atau sparepart',
  },
}

const ofType = (type?: string) => (type === 'oil' || type === 'sparepart' ? type : 'default')

/** The claim of the free service goes on with what the motorcycle's own list says of its coupon. */
function useCheckedInCoupon({ vehicle, checkIn }: BookingState) {
  useKpbListQuery(
    { engine_number: vehicle?.engine_number },
    {
      onSuccess: (coupons) => {
        const coupon = coupons?.find(({ type }) => type === checkIn?.kpb?.type)
        if (coupon) void bookingAction.set({ kpb: { ...store.getState().booking.kpb, ...coupon } })
      },
    },
  )
}

/** Asks for the labels on the oil, then for those on the parts, which tell whether they are genuine. */
export function BookingScanQrConfirmation({ navigation, route }: ScreenProps<ScanParams>) {
  const { scanType, isGoBackToBookingDetail } = route.params ?? {}
  const type = ofType(scanType)
  const booking = useAppSelector((state) => state.booking)
  useCheckedInCoupon(booking)

  const leave = () => {
    if (!navigation.canGoBack())
      navigation.reset({
        index: 0,
        routes: [{ name: 'Dashboard', params: { screen: 'Activity', params: { tabIndex: 0 } } }],
      })
    else if (isGoBackToBookingDetail) navigation.goBack()
    else navigation.navigate('Activity', { tabIndex: 0 })
  }
  useBack(() => {
    if (!navigation.isFocused()) return false
    leave()
    return true
  })

  const scan = () => {
    const { booking_detail, booking_number } = booking
    const goOn = () =>
      navigation.dispatch(
        CommonActions.reset({ index: 0, routes: [{ name: route.name, params: { scanType: 'sparepart' } }] }),
      )
    navigation.navigate('CameraOil', {
      isClaimed: true,
      branch_code: booking_detail?.torve_id ? String(booking_detail.torve_id) : null,
      booking_number: booking_number ? String(booking_number) : null,
      ...(type === 'oil' && { onSuccessScan: goOn }),
    })
  }

  return (
    <ConfirmationTemplate
      {...TEXTS[type]}
      imgName="scanDefault"
      imgStyle={{ width: appMetrics.screenWidth / 2, height: appMetrics.screenWidth / 2 }}
      footerTransparent
      footerOptions={{
        button: [
          ...(type === 'oil' ? [] : [{ text: 'Nanti Saja', full: true, bordered: true, onPress: leave }]),
          { text: 'Scan QR Code', full: true, onPress: scan },
        ],
      }}
    />
  )
}
