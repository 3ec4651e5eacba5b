import type { ScreenProps } from '@/data/navigation/feature'
import { useBookingDetailQuery } from '@/data/queries/bookings'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { LeavePage } from '@/ui/pages/LeavePage'
import type { CancelParams } from '../params'

const DOWN_PAYMENT_IS_LOST = 'DP yang kamu gunakan akan hangus jika kamu membatalkan servis. Apakah kamu yakin ?'

/** Says what a cancellation costs, before anybody asks why. */
export function BookingCancelConfirmation({ navigation, route }: ScreenProps<CancelParams>) {
  const booking_number = route.params?.booking_number
  const message = useBookingDetailQuery(booking_number).data?.cancel_message
  if (!booking_number) return <LeavePage />
  return (
    <ConfirmationTemplate
      imgName="iconCancelQuestion"
      title="Batalkan Servis"
      description={message || DOWN_PAYMENT_IS_LOST}
      footerOptions={{
        button: [
          { text: 'Tidak', full: true, bordered: true, onPress: () => navigation.goBack() },
          { text: 'Ya', full: true, onPress: () => navigation.navigate('BookingCancel', { booking_number }) },
        ],
      }}
    />
  )
}
