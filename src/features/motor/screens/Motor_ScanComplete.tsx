import type { ScreenProps } from '@/data/navigation/feature'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'
import type { ScanCompleteParams } from '../params'

/** Shows whether the arrival of the motorcycle was reported to the workshop. */
export function Motor_ScanComplete({ navigation, route }: ScreenProps<ScanCompleteParams>) {
  const { title, description, isSuccess } = route.params ?? {}
  return (
    <ConfirmationTemplate
      footerTransparent
      imgName={isSuccess ? 'iconQrSuccess' : 'iconQrFail'}
      title={title}
      description={description}
      footerOptions={{
        button: [{ text: 'KEMBALI KE MOTOR SAYA', full: true, onPress: () => navigation.navigate('MyMotor') }],
      }}
    />
  )
}
