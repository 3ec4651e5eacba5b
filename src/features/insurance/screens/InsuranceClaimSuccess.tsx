import type { ScreenProps } from '@/data/navigation/feature'
import { useBack } from '@/device/system/back'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import { useIsInFront } from '@/ui/pages/useIsInFront'

interface Props {
  navigation: ScreenProps['navigation']
  imgName: string
  title: string
  description: string
}

/** What came of a claim. There is no way back into its form. */
function Result({ navigation, ...texts }: Props) {
  const goHome = () => navigation.navigate('Dashboard')
  useBack(() => {
    goHome()
    return true
  }, useIsInFront())
  return (
    <ConfirmationTemplate
      {...texts}
      footerTransparent
      footerOptions={{ button: [{ text: 'Kembali ke Beranda', full: true, onPress: goHome }] }}
    />
  )
}

export const InsuranceClaimSuccess = ({ navigation }: ScreenProps) => (
  <Result
    navigation={navigation}
    imgName="iconClaimSuccess"
    title="Terima kasih atas informasinya"
    description="Pengajuan klaim kamu sedang dalam proses. Kami akan menghubungi kamu kembali apabila diperlukan data tambahan."
  />
)

export const InsuranceClaimFailed = ({ navigation }: ScreenProps) => (
  <Result
    navigation={navigation}
    imgName="iconClaimFailed"
    title="Pengajuan belum berhasil"
    description="Pengajuan klaim kamu lebih dari 5 hari dari tanggal pengajuan klaim."
  />
)
