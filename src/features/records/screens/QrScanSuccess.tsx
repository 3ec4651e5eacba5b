import type { ScreenProps } from '@/data/navigation/feature'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'

export const QrScanSuccess = ({ navigation }: ScreenProps) => (
  <ConfirmationTemplate
    imgName="scanSuccess"
    title="Scan QR berhasil"
    description="Scan QR code produk VTK Oil telah berhasil. Nomor sertifikat produk dapat dilihat pada detail riwayat servis motormu."
    footerOptions={{ button: [{ text: 'OK', full: true, onPress: () => navigation.navigate('Activity') }] }}
  />
)
