import type { ScreenProps } from '@/data/navigation/feature'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import type { ScanFailedParams } from '../params'

const LABELS = { addMotor: 'Motor', oil: 'VTK Oil', merchant: 'Merchant', event: 'Event' }

/** A code that nobody knows, or that is good for nothing any more. */
export function GlobalScanFailed({ navigation, route }: ScreenProps<ScanFailedParams | undefined>) {
  const { type, params } = route.params ?? {}
  const told = [params?.message || params?.msg || []].flat().join(' ')
  const label = type && Object.hasOwn(LABELS, type) ? `${LABELS[type]} ` : ''
  const scanAgain = () => (navigation.canGoBack() ? navigation.goBack() : navigation.replace('GlobalScanQr'))
  return (
    <ConfirmationTemplate
      footerTransparent
      imgName="scanFailed"
      imgStyle={{ width: 200, height: 200 }}
      title={told || `QR Code ${label}Tidak Dikenali`}
      description="Pastikan Anda menggunakan QR Code yang sudah benar"
      footerOptions={{ button: [{ text: 'Coba Lagi', full: true, onPress: scanAgain }] }}
    />
  )
}
