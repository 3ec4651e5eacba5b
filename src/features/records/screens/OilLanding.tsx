import type { ScreenProps } from '@/data/navigation/feature'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'

/** Invites to check whether a bottle of oil is genuine. */
export const OilLanding = ({ navigation }: ScreenProps) => (
  <ConfirmationTemplate
    footerTransparent
    onBackPress={() => navigation.goBack()}
    imgName="OilLanding"
    title="Scan QR Code VTK Oil sekarang yuk!"
    description="Validasi keaslian oli dengan scan label QR code yang tertera pada belakang kemasan botol oli"
    footerOptions={{
      button: [{ text: 'Scan QR Code VTK OIL', full: true, onPress: () => navigation.navigate('CameraOil') }],
    }}
  />
)
