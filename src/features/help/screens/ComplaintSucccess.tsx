import type { ScreenProps } from '@/data/navigation/feature'
import { useBack } from '@/device/system/back'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { useIsInFront } from '@/ui/pages/useIsInFront'

/** The complaint has arrived. Every way on leads to the list. */
export function ComplaintSucccess({ navigation }: ScreenProps) {
  const openList = () => navigation.navigate('ComplaintLanding', { from: 'ComplaintSuccess' })
  useBack(() => {
    openList()
    return true
  }, useIsInFront())
  return (
    <ConfirmationTemplate
      hideHeader
      footerTransparent
      imgName="iconClaimSuccess"
      title="Keluhan sudah di terima"
      description="Terima kasih atas laporan keluhannya, kami akan menghubungi kamu kembali untuk melanjutkan prosesnya."
      footerOptions={{ button: [{ text: 'Kembali ke Daftar Keluhan', full: true, onPress: openList }] }}
    />
  )
}
