import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { errorTexts } from '@/data/popups'
import { useBookingDetailQuery } from '@/data/queries/bookings'
import { afterModal, showModal } from '@/data/queue'
import { updateKPBCopywriting } from '@/helpers/dates'
import { Text } from '@/ui/kit/Text'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { appMetrics } from '@/ui/theme'
import { checkCoupons } from '../api/coupons'
import { bookingFormKeys } from '../api/keys'
import { CouponCard } from '../coupon/CouponCard'
import type { KpbCheckParams, KpbConfirmationParams, KpbLandingParams } from '../params'

/** Asks, in the middle of a booking, about a coupon that the typed mileage doesn't fit. */
export function KpbConfirmation({ navigation, route }: ScreenProps<KpbConfirmationParams>) {
  const [{ kpbData, nextAction, changeKmAction }] = useState(() => route.params ?? {})
  const label = updateKPBCopywriting(kpbData?.type)
  return (
    <ConfirmationTemplate
      onBackPress={navigation.goBack}
      footerTransparent
      footerOptions={{
        buttonFlexDirection: 'column',
        button: [
          { text: 'Ubah Kilometer', full: true, onPress: () => changeKmAction?.() },
          { text: 'Lanjut', full: true, bordered: true, onPress: () => nextAction?.() },
        ],
      }}
    >
      <View style={styles.notice}>
        <Text bold size20 black center role="heading" aria-level={1}>
          {`Kamu masih punya ${label}`}
        </Text>
        <CouponCard coupon={kpbData ?? {}} />
        <Text size14 center>
          Pastikan Kilometer motor kamu sesuai dengan yang tertera pada speedometer.
        </Text>
      </View>
    </ConfirmationTemplate>
  )
}

/** Reminds of a voucher that is still unused. */
export const HaveVoucher = ({ navigation }: ScreenProps) => (
  <ConfirmationTemplate
    imgName="iconSuccess"
    title="Kamu Memiliki Voucher"
    description="Kamu masih memiliki voucher, gunakan?"
    footerOptions={{
      button: [
        { text: 'Tidak', full: true, bordered: true, onPress: () => navigation.navigate('Activity') },
        { text: 'Ya', full: true, onPress: () => navigation.navigate('Promo_landing', { tabIndex: 1 }) },
      ],
    }}
  />
)

/** Tells whether the free services of a motorcycle can be used in the app. */
export function KpbCheckContainer({ navigation, route }: ScreenProps<KpbCheckParams>) {
  const { id } = route.params ?? {}
  const { data, error } = useQuery({
    queryKey: bookingFormKeys.couponCheck(id),
    queryFn: () => checkCoupons(id as number | string),
    enabled: Boolean(id),
    gcTime: 0,
    // It blocks the page, so only its opening asks.
    staleTime: 'static',
    retry: false,
  })
  useEffect(() => {
    if (!id) navigation.goBack()
  }, [id, navigation])
  useEffect(() => {
    if (!error) return
    showModal({
      title: 'Terjadi Kesalahan',
      text: errorTexts(error).text,
      iconName: 'iconFail',
      buttonText: 'OK',
      onButtonPress: () => afterModal(() => navigation.navigate('Dashboard')),
    })
  }, [error, navigation])

  const finish = { text: 'Selesai', full: true, onPress: () => navigation.navigate('Dashboard') }
  if (!data) return <ConfirmationTemplate footerOptions={{ button: [{ ...finish, disabled: true }] }} />
  return data.hasKpb ? (
    <ConfirmationTemplate
      imgName="iconSuccess"
      title="Servis Gratis (KPB) Digital Siap digunakan"
      description="Yuk, Cek daftar Servis Gratis (KPB) yang tersedia untuk kamu gunakan"
      footerOptions={{
        button: [{ text: 'Lanjut', full: true, onPress: () => navigation.navigate('KpbList', { motor: data.motor }) }],
      }}
    />
  ) : (
    <ConfirmationTemplate
      imgName="img-no-kpb"
      title="Servis Gratis (KPB) belum tersedia"
      description="Sepertinya kamu belum ada sisa Servis Gratis (KPB) yang bisa digunakan. Kami akan beritahu apabila ada Servis Gratis (KPB) baru"
      footerOptions={{ button: [finish] }}
    />
  )
}

/** The motorcycle of a booking still has free services. */
export function KpbLanding({ navigation, route }: ScreenProps<KpbLandingParams>) {
  const { vehicle } = useBookingDetailQuery(route.params?.id).data ?? {}
  const goOn = () => navigation.navigate('KpbList', { motor: vehicle && { ...vehicle, type: vehicle.motorcycle_type } })
  return (
    <ConfirmationTemplate
      imgName="iconSuccess"
      title="Kamu Memiliki Servis Gratis (KPB)"
      description="Petugas akan cek kilometer motormu dan verifikasi voucher Servis Gratis (KPB)."
      footerOptions={{ button: [{ text: 'Lanjut', full: true, onPress: goOn }] }}
    />
  )
}

const styles = StyleSheet.create({ notice: { alignItems: 'center', gap: appMetrics.gutter.large } })
