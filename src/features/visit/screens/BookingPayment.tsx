import { StyleSheet, View } from 'react-native'
import type { ScreenNavigation, ScreenProps } from '@/data/navigation/feature'
import { useEwalletsQuery, useHowToPayQuery } from '@/data/queries/qris'
import type { BookingPaymentInfo } from '@/data/records/booking'
import APPCONST from '@/device/system/constants'
import { bookingsChanged, bookingTypeValue } from '@/features/booking'
import { formatDate } from '@/helpers/dates'
import { deadlineOf } from '@/helpers/deadline'
import { formatPrice } from '@/helpers/numbers'
import { Card } from '@/ui/cards/Card'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import { QrisPage } from '@/ui/paying/QrisPage'
import { useQrisPayment } from '@/ui/paying/useQrisPayment'
import { checkQRPayment } from '../api/payment'
import type { VisitRecord } from '../api/visit'
import { CardsSkeleton } from '../components/CardsSkeleton'
import type { CodeParams } from '../params'
import { goOnPaid } from '../payment/paid'
import { paymentRoute, toBePaid } from '../rules/payment'
import { useVisit } from '../useVisit'

/** The code that pays a booking's down payment or its bill. */
export function BookingQrContainer({ navigation, route }: ScreenProps<CodeParams>) {
  const { booking_number, payment } = route.params ?? {}
  const { record, error, refetch } = useVisit({ id: booking_number })
  const info = payment ?? record?.payment
  if (!booking_number) return <LeavePage />
  if (record) return <Code key={info?.qr} booking={record} info={info} navigation={navigation} />
  return (
    <BaseTemplate navigation={navigation} headerOptions={{ title: 'Bayar', back: true }} darkWhite scrolling>
      {error ? <LoadFailed error={error} onRetry={refetch} /> : <CardsSkeleton lines={[12, 1, 1]} />}
    </BaseTemplate>
  )
}

interface CodeProps {
  booking: VisitRecord
  info?: BookingPaymentInfo | null
  navigation: ScreenNavigation
}

function Code({ booking, info, navigation }: CodeProps) {
  const { booking_number = '', booking_detail: order } = booking
  const { type = null, qr, expired_at } = info ?? {}
  const isDownPayment = type === 'dp'
  const price = formatPrice(Number(info?.price) ? info?.price : info?.amount, { empty: '-' })
  const bookingType = bookingTypeValue(booking)
  const howToPay = useHowToPayQuery().data
  const ewallets = useEwalletsQuery().data

  const handleBackPress = () => navigation.navigate('Activity', { tabIndex: 0 })
  /** The choice lies beneath, or takes the place of this page. */
  const chooseAgain = () => navigation.popTo(paymentRoute(type ?? ''), toBePaid(booking), { merge: true })
  const payment = useQrisPayment({
    deadline: info ? deadlineOf(info) : 0,
    check: () => checkQRPayment({ type, booking_number }),
    onPaid: () => {
      void bookingsChanged()
      // The service is still to come: there is nothing to rate yet. The message about the money leads to the same page.
      if (isDownPayment)
        goOnPaid(navigation, booking, 'BookingPaymentSuccessConfirmation', {
          id: booking_number,
          type: 'dp',
          isBookingRoute: true,
        })
      else
        goOnPaid(navigation, booking, 'BookingPaymentSuccessAndRating', {
          id: booking_number,
          bookingType,
          type: 'booking',
        })
    },
    onExpired: chooseAgain,
  })

  const day = formatDate(order?.date_book, APPCONST.dateFormat.payment) || '-'
  return (
    <QrisPage
      header={isDownPayment ? 'Bayar DP' : 'Bayar'}
      onBack={handleBackPress}
      qr={qr}
      onNoCode={chooseAgain}
      title={order?.torve || '-'}
      description={`Booking ${day}, ${order?.time_slot || '-'}`}
      expires={expired_at && `Batas Bayar, ${formatDate(expired_at, APPCONST.dateFormat.paymentExpires)}`}
      payment={payment}
      total={qr ? { label: isDownPayment ? 'DP Servis' : 'Biaya Servis', value: price } : undefined}
      howToPay={howToPay}
      ewallets={ewallets}
    >
      <Card>
        <View style={styles.line}>
          <Text size14 style={styles.label}>
            {isDownPayment ? 'DP Servis' : 'Biaya servis'}
          </Text>
          <Text bold size16 black>
            {price}
          </Text>
        </View>
      </Card>
    </QrisPage>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
})
