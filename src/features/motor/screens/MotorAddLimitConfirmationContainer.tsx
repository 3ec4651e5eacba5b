import type { ScreenProps } from '@/data/navigation/feature'
import { useBack } from '@/device/back'
import { ConfirmationTemplate } from '@/ui/templates/ConfirmationTemplate'

/** The dealers will answer whoever asked for more room. */
export function MotorAddLimitConfirmationContainer({ navigation }: ScreenProps) {
  const leave = () => navigation.navigate('Dashboard')
  // The form beneath is sent; a second time it would only be refused.
  useBack(() => {
    leave()
    return true
  })
  return (
    <ConfirmationTemplate
      footerTransparent
      imgName="iconClaimSuccess"
      title="Informasi Telah Diterima"
      description="Terima kasih atas informasinya, kami akan menghubungi kamu kembali untuk menindaklanjuti prosesnya."
      footerOptions={{ button: [{ text: 'Kembali Ke Beranda', full: true, onPress: leave }] }}
    />
  )
}
