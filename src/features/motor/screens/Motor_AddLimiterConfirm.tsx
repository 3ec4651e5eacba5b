import type { ScreenProps } from '@/data/navigation/feature'
import { RootNavigation } from '@/data/navigation/root'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { usePageBack } from '@/ui/pages/usePageBack'

/** The dealers will answer whoever asked for more room. */
export function Motor_AddLimiterConfirm({ navigation }: ScreenProps) {
  usePageBack(() => RootNavigation.backTo('Dashboard'))
  return (
    <ConfirmationTemplate
      footerTransparent
      imgName="iconClaimSuccess"
      title="Informasi Telah Diterima"
      description="Terima kasih atas informasinya, kami akan menghubungi kamu kembali untuk menindaklanjuti prosesnya."
      footerOptions={{
        button: [{ text: 'Kembali Ke Beranda', full: true, onPress: () => navigation.navigate('Landing') }],
      }}
    />
  )
}
