import type { ScreenProps } from '@/data/navigation/feature'
import { ConfirmationTemplate } from '@/ui/templates/ConfirmationTemplate'

/** A motorcycle has come to this account. */
export const TransferUploadSuccess = ({ navigation }: ScreenProps) => (
  <ConfirmationTemplate
    footerTransparent
    imgName="iconTransferMotorSuccess"
    title="Motor Berhasil Ditransfer"
    description="Data motor sudah berhasil ditransfer ke akunmu."
    footerOptions={{
      button: [
        {
          text: 'Keluar',
          full: true,
          onPress: () => navigation.reset({ index: 1, routes: [{ name: 'Dashboard' }, { name: 'TransferMotor' }] }),
        },
      ],
    }}
  />
)
