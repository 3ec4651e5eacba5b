import type { ScreenProps } from '@/data/navigation/feature'
import { ConfirmationTemplate } from '@/ui/pages/ConfirmationTemplate'

/** Something is out of order for a while. */
export const QrTimeout = ({ navigation }: ScreenProps) => (
  <ConfirmationTemplate
    imgName="iconFail"
    title="Sedang ada gangguan"
    description="Silahkan scan kembali dalam beberapa saat"
    footerOptions={{
      button: [
        {
          text: 'Lewati',
          full: true,
          bordered: true,
          onPress: () => navigation.reset({ index: 0, routes: [{ name: 'Dashboard' }] }),
        },
        { text: 'Coba Lagi', full: true, onPress: () => navigation.goBack() },
      ],
    }}
  />
)
