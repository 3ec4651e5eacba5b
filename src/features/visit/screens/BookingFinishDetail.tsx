import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { store } from '@/data/store'
import { InfoService, InfoVehicle, isHomeBooking } from '@/features/booking'
import { formatDate } from '@/helpers/dates'
import { printMileage } from '@/helpers/numbers'
import { printVehicle } from '@/helpers/texts'
import { LineHorizontal } from '@/ui/layout/LineHorizontal'
import { LineContent } from '@/ui/lists/LineContent'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { appMetrics } from '@/ui/theme'
import { Prices } from '../components/PriceSection'
import { useBookingInSlice } from '../useBookingInSlice'

/** The detail of a finished service as a page of its own. */
export function BookingFinishDetailContainer({ navigation, route }: ScreenProps<{ type?: string } | undefined>) {
  useBookingInSlice(navigation)
  const { bookingType, ...slice } = store.getState().booking
  const booking = { ...slice, bookingType: typeof bookingType === 'string' ? bookingType : bookingType.value }
  const { vehicle, booking_detail: order, destination_detail: home } = booking
  return (
    <BaseTemplate navigation={navigation} headerOptions={{ title: 'Detail Biaya Service', back: true }} scrolling>
      <View style={styles.page}>
        {route.params?.type === 'walk-in' ? null : (
          <>
            <LineContent data={[{ title: 'Nomor Booking', content: booking.booking_number }]} />
            <LineHorizontal />
          </>
        )}
        <InfoVehicle
          title="Detail Kendaraan"
          engineNumber={vehicle?.engine_number}
          motorType={vehicle?.motorcycle_type}
          mileage={(vehicle?.mileage !== '-' && printMileage(vehicle?.mileage, 'KM')) || '-'}
          vehicleNumber={printVehicle(vehicle?.vehicle_number)}
          showRadioNopol={false}
        />
        <LineHorizontal />
        <InfoService
          title="Detail Pemesanan"
          bookingType={isHomeBooking(booking) ? 'rumah' : 'bengkel'}
          torveName={order?.torve}
          torveAdress={order?.address}
          date={order?.date_book && formatDate(order.date_book, 'DD MMMM YYYY')}
          time={order?.time_slot}
          destinationDetail={home?.destination || home?.destination_detail}
          serviceDetailRegular={servicesOf(order?.work_list?.regular)}
          serviceDetailOther={servicesOf(order?.work_list?.other)}
          showPrice={false}
          issue={order?.additional_issue || '-'}
          showPriceEstimateTotal={false}
        />
        <LineHorizontal />
        <Prices booking={booking} />
      </View>
    </BaseTemplate>
  )
}

const servicesOf = (work?: { service?: string[] }) => (work?.service ?? []).map((name, id) => ({ id, name }))

const styles = StyleSheet.create({ page: { padding: appMetrics.gutter.base } })
