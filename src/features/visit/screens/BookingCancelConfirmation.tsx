import type { ScreenProps } from '@/data/navigation/feature'
import { useAppSelector } from '@/data/store'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { useBookingInSlice } from '../useBookingInSlice'

const DOWN_PAYMENT_IS_LOST = 'DP yang kamu gunakan akan hangus jika kamu membatalkan servis. Apakah kamu yakin ?'

/** Says what a cancellation costs, before anybody asks why. */
export function BookingCancelConfirmation({ navigation }: ScreenProps) {
  const message = useAppSelector(({ booking }) => booking.cancel_message)
  useBookingInSlice(navigation)
  return (
    <ConfirmationTemplate
      imgName="iconFail"
      title="Batalkan Servis"
      description={message || DOWN_PAYMENT_IS_LOST}
      footerOptions={{
        button: [
          { text: 'Tidak', full: true, bordered: true, onPress: () => navigation.goBack() },
          { text: 'Ya', full: true, onPress: () => navigation.navigate('BookingCancel') },
        ],
      }}
    />
  )
}
