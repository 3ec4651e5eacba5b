import { useEffect, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useCountdown } from '@/data/hooks/useCountdown'
import type { ScreenProps } from '@/data/navigation/feature'
import { RootNavigation } from '@/data/navigation/root'
import { every } from '@/device/system/timer'
import { bookingTypeValue } from '@/features/booking'
import { Text } from '@/ui/kit/Text'
import { FormTemplate } from '@/ui/pages/FormTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import { useIsInFront } from '@/ui/pages/useIsInFront'
import { usePageBack } from '@/ui/pages/usePageBack'
import { Img } from '@/ui/pictures/Img'
import { appMetrics } from '@/ui/theme'
import type { VisitParams } from '../params'
import { goOnPaid } from '../payment/paid'
import { PAYMENT_CONFIRMED } from '../rules/payment'
import { atWorkshop } from '../rules/target'
import { useVisit } from '../useVisit'

const PATIENCE = 10_000

/** Waits until the workshop's till has confirmed the payment. */
export function BookingLoading({ navigation, route }: ScreenProps<VisitParams>) {
  const { record, target, refetch } = useVisit(atWorkshop(route.params))
  const [since] = useState(() => Date.now())
  const showNextButton = useCountdown(since + PATIENCE) === 0
  const isPaid = record?.payment?.status === 'Settlement'
  const inFront = useIsInFront()

  useEffect(() => (inFront && !isPaid ? every(PATIENCE, () => void refetch()) : undefined), [inFront, isPaid, refetch])
  usePageBack(() => RootNavigation.backTo('Dashboard'))

  const rate = () =>
    record &&
    goOnPaid(navigation, record, 'RatingAction', {
      id: target.id,
      bookingType: bookingTypeValue(record),
      type: 'booking',
    })
  if (!target.id) return <LeavePage />
  return (
    <FormTemplate
      disableScroll
      footerOptions={{
        button: showNextButton ? [{ text: 'Lanjut', full: true, disabled: !isPaid, onPress: rate }] : [],
      }}
    >
      <View style={[styles.page, !showNextButton && styles.aboveButton]}>
        <StatusBar barStyle="dark-content" />
        <Img name={isPaid ? 'success-icon' : 'img-cashier-payment'} resizeMode="contain" style={styles.picture} />
        <Text bold size20 black center role="heading" aria-level={1}>
          {isPaid ? PAYMENT_CONFIRMED.title : 'Pembayaranmu sedang\ndiproses'}
        </Text>
        <Text size14 center role="status">
          {isPaid ? PAYMENT_CONFIRMED.description : 'Harap menunggu verifikasi pembayaran oleh Torve setempat ya'}
        </Text>
      </View>
    </FormTemplate>
  )
}

const { gutter, windowWidth } = appMetrics

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: gutter.base * 2 },
  // Nothing jumps as the button appears.
  aboveButton: { marginBottom: 2 * gutter.base + 48 },
  picture: { width: windowWidth / 2, height: windowWidth / 2 },
})
