import type { ScreenProps } from '@/data/navigation/feature'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import type { ScanMotorFailParams } from '../params'

/** A code that leads to no motorcycle: it can be scanned once more, or the engine number typed in. */
export function ScannerAddMotorFail({ navigation, route }: ScreenProps<ScanMotorFailParams>) {
  const { type, title, description } = route.params ?? {}
  const needsProvince = type === 'check-engine-fail'

  /** Back to the scanner, which may lie beneath the choice of a province. */
  const scanAgain = () => {
    const { routes, index } = navigation.getState()
    if (index === 0) navigation.replace('ScannerAddMotor')
    else navigation.pop(routes[index - 1]?.name === 'SelectProvince' ? 2 : 1)
  }
  /** Back to the page with the field for it, past scanner and provinces. */
  const typeNumber = () => {
    const { routes, index } = navigation.getState()
    const at = routes.findLastIndex(({ name }) => name === 'Motor_SearchEngine')
    if (at < 0) navigation.replace('Motor_SearchEngine')
    else navigation.pop(index - at)
  }

  return (
    <ConfirmationTemplate
      footerTransparent
      imgName={needsProvince ? 'iconMotorWarning' : 'iconQrFail'}
      title={title || 'Scan QR gagal'}
      description={description || 'Scan QR telah gagal. Silakan coba scan kembali atau input manual nomor mesin kamu.'}
      footerOptions={{
        buttonFlexDirection: 'column',
        button: [
          { text: needsProvince ? 'Scan QR' : 'Input Nomor Mesin', full: true, bordered: true, onPress: typeNumber },
          { text: needsProvince ? 'Pilih Provinsi' : 'Scan QR', full: true, onPress: scanAgain },
        ],
      }}
    />
  )
}
