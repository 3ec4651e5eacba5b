import type { ScreenProps } from '@/data/navigation/feature'
import { RootNavigation } from '@/data/navigation/root'
import { useBack } from '@/device/system/back'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'

/** The service is cancelled. Nobody steps back into it. */
export function CancelSuccessContainer({ navigation }: ScreenProps) {
  const finish = () => RootNavigation.backTo('Activity', { refreshUpcomingBooking: true })
  useBack(() => {
    if (!navigation.isFocused()) return false
    finish()
    return true
  })
  return (
    <ConfirmationTemplate
      imgName="iconDone"
      title="Servis kamu telah di batalkan"
      footerTransparent
      footerOptions={{ button: [{ text: 'Selesai', full: true, onPress: finish }] }}
    />
  )
}
