import type { ScreenProps } from '@/data/navigation/feature'
import { useAppSelector } from '@/data/store'
import { useOdometerPhoto } from '../coupon/odometerPhoto'
import { PhotoPage } from '../coupon/PhotoPage'

/** The photo that was sent, with the way to another one. */
export function KpbUploadPreview({ navigation }: ScreenProps) {
  const uri = useAppSelector(({ booking }) => booking.kpbForm?.upload?.data)
  const { askSource } = useOdometerPhoto(navigation)
  return (
    <PhotoPage uri={uri} buttons={[{ text: 'Unggah Foto Ulang', full: true, bordered: true, onPress: askSource }]} />
  )
}
