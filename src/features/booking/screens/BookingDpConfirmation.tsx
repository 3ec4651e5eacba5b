import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { useBookingTncQuery } from '@/data/queries/bookings'
import { useAppSelector } from '@/data/store'
import type { BookingState } from '@/data/store/booking'
import { calculatedEstimatedPriceSelector } from '@/data/store/selectors'
import { formatDate } from '@/helpers/dates'
import { formatPrice } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { FooterPrice } from '@/ui/paying/FooterPrice'
import { InfoTnc } from '@/ui/terms/InfoTnc'
import { appMetrics } from '@/ui/theme'
import { FormCard } from '../components/FormCard'
import { InfoService } from '../components/InfoService'
import { bookingTypeValue, isHomeBooking } from '../rules/places'
import { timeOf } from '../rules/schedule'

const getDpPrice = ({ is_integration_ewallet, payment_booking, payment }: BookingState) =>
  (normalizeBoolean(is_integration_ewallet) ? payment_booking : payment?.price) ?? 0

/** What has to be paid ahead for a booking that exists already: every way back leads to the person's bookings. */
export function BookingDpConfirmationContainer({ navigation }: ScreenProps) {
  const booking = useAppSelector((state) => state.booking)
  const estimate = useAppSelector((state) => calculatedEstimatedPriceSelector(state).text)
  const terms = useBookingTncQuery().data
  const { torveSelected: torve, schedule } = booking
  const dpPrice = getDpPrice(booking)

  return (
    <BaseTemplate
      navigation={navigation}
      headerOptions={{
        title: 'Bayar DP',
        back: true,
        backAction: () => navigation.navigate('Activity', { tabIndex: 0 }),
      }}
      scrolling
      darkWhite
      contentStyle={styles.cards}
      footer={
        <FooterPrice
          title="DP Servis"
          value={formatPrice(dpPrice, { empty: '-' })}
          enabledButtonText="LANJUT"
          onButtonPress={() => navigation.navigate('BookingDpSelectPayment')}
        />
      }
    >
      <FormCard style={styles.card}>
        <InfoService
          title="Detail Pemesanan"
          bookingType={bookingTypeValue(booking)}
          // The fee of the way to the person's home stands in the estimate.
          bookingConfirmationData={booking.confirmation}
          torveName={torve?.name}
          torveAdress={torve?.address}
          date={formatDate(schedule?.date, 'DD MMMM YYYY')}
          time={timeOf(schedule)}
          destinationDetail={isHomeBooking(booking) ? booking.homeService?.addressDetail : null}
          renderPrice={estimate}
          issue={booking.issue || '-'}
        />
      </FormCard>
      <FormCard style={styles.card}>
        <Text bold size14 black role="heading" aria-level={2}>
          Rincian DP
        </Text>
        <View style={styles.row}>
          <Text size14 medium black style={styles.grow}>
            DP Servis
          </Text>
          <Text size14 semibold black>
            {formatPrice(dpPrice)}
          </Text>
        </View>
      </FormCard>
      {terms?.length ? (
        <FormCard style={styles.card}>
          <InfoTnc title="Syarat Dan Ketentuan" data={terms} />
        </FormCard>
      ) : null}
    </BaseTemplate>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  cards: { gap: gutter.base, padding: gutter.base },
  card: { margin: 0 },
  row: { flexDirection: 'row' },
  grow: { flex: 1 },
})
