import { View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { InfoService, InfoVehicle, isHomeBooking } from '@/features/booking'
import { formatDate } from '@/helpers/dates'
import { printVehicle } from '@/helpers/texts'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'
import { LineHorizontal } from '@/ui/layout/LineHorizontal'
import { LineContent } from '@/ui/lists/LineContent'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import { appStyles } from '@/ui/theme'
import type { VisitRecord } from '../api/visit'
import { CardsSkeleton } from '../components/CardsSkeleton'
import { Prices } from '../components/Prices'
import type { VisitParams } from '../params'
import { mileageText, placeOf } from '../rules/motor'
import { workshopVisitParams } from '../rules/target'
import { useVisit } from '../useVisit'

/** The detail of a finished service as a page of its own. */
export function BookingFinishDetail({ route }: ScreenProps<VisitParams>) {
  const { record, target, error, refetch } = useVisit(workshopVisitParams(route.params))
  if (!target.id) return <LeavePage />
  return (
    <BaseTemplate headerOptions={{ title: 'Detail Biaya Service', back: true }} scrolling>
      <View style={appStyles.padding}>
        {record ? (
          <Detail booking={record} isWalkIn={target.kind === 'walk-in'} />
        ) : error ? (
          <LoadFailed error={error} onRetry={refetch} />
        ) : (
          <CardsSkeleton lines={[4, 8, 4]} />
        )}
      </View>
    </BaseTemplate>
  )
}

function Detail({ booking, isWalkIn }: { booking: VisitRecord; isWalkIn: boolean }) {
  const { vehicle, booking_detail: order } = booking
  return (
    <>
      {isWalkIn ? null : (
        <>
          <LineContent data={[{ title: 'Nomor Booking', content: booking.booking_number }]} />
          <LineHorizontal />
        </>
      )}
      <InfoVehicle
        title="Detail Kendaraan"
        engineNumber={vehicle?.engine_number}
        motorType={vehicle?.motorcycle_type}
        mileage={mileageText(vehicle?.mileage)}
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
        time={order?.time_slot?.slice(0, 5)}
        destinationDetail={placeOf(booking, true)}
        serviceDetailRegular={servicesOf(order?.work_list?.regular)}
        serviceDetailOther={servicesOf(order?.work_list?.other)}
        showPrice={false}
        issue={order?.additional_issue || '-'}
        showPriceEstimateTotal={false}
      />
      <LineHorizontal />
      <Prices booking={booking} />
    </>
  )
}

const servicesOf = (work?: { service?: string[] }) => (work?.service ?? []).map((name, id) => ({ id, name }))
