import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { useEwalletsQuery, useHowToPayQuery } from '@/data/queries/qris'
import { store } from '@/data/store'
import APPCONST from '@/device/system/constants'
import { bookingsChanged, bookingTypeValue, timeOf } from '@/features/booking'
import { formatDate } from '@/helpers/dates'
import { deadlineOf } from '@/helpers/deadline'
import { formatPrice } from '@/helpers/numbers'
import { Card } from '@/ui/cards/Card'
import { Text } from '@/ui/kit/Text'
import { QrisPage } from '@/ui/paying/QrisPage'
import { useQrisPayment } from '@/ui/paying/useQrisPayment'
import { checkQRPayment } from '../api/payment'
import { goOnPaid } from '../payment/goOnPaid'
import { paymentRoute } from '../rules/payment'

/** The code that pays a booking's down payment or its bill. */
export function BookingQrContainer({ navigation }: ScreenProps) {
  // The payment stays the same, whatever other pages do with the slice meanwhile.
  const [booking] = useState(() => store.getState().booking)
  const { payment: info, schedule, torveSelected, booking_number = null } = booking
  const { type = null, qr, expired_at } = info ?? {}
  const isDownPayment = type === 'dp'
  const price = formatPrice(Number(info?.price) ? info?.price : info?.amount, { empty: '-' })
  const bookingType = bookingTypeValue(booking)
  const howToPay = useHowToPayQuery().data
  const ewallets = useEwalletsQuery().data

  const handleBackPress = () => navigation.navigate('Activity', { tabIndex: 0 })
  /** The choice lies beneath, or takes the place of this page. */
  const chooseAgain = () => navigation.popTo(paymentRoute(type ?? ''), undefined, { merge: true })
  const payment = useQrisPayment({
    deadline: info ? deadlineOf(info) : 0,
    check: () => checkQRPayment({ type, booking_number }),
    onPaid: () => {
      void bookingsChanged()
      // The service is still to come: there is nothing to rate yet.
      if (isDownPayment) goOnPaid(navigation, 'BookingSuccess', { screenData: store.getState().booking })
      else goOnPaid(navigation, 'BookingPaymentSuccessAndRating', { id: booking_number, bookingType, type: 'booking' })
    },
    onExpired: chooseAgain,
  })

  const day = formatDate(schedule?.date ?? booking.booking_detail?.date_book, APPCONST.dateFormat.payment) || '-'
  const time = timeOf(schedule) || booking.booking_detail?.time_slot || '-'
  return (
    <QrisPage
      header={isDownPayment ? 'Bayar DP' : 'Bayar'}
      onBack={handleBackPress}
      qr={qr}
      onNoCode={chooseAgain}
      title={torveSelected?.name || booking.booking_detail?.torve || '-'}
      description={`Booking ${day}, ${time}`}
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
