import { StyleSheet, View } from 'react-native'
import { Helpers } from '@/data/helpers'
import { useMedia } from '@/data/media'
import type { ScreenProps } from '@/data/navigation/feature'
import { store, useAppSelector } from '@/data/store'
import type { PickedPicture } from '@/device/storage/files'
import { CameraPage } from '@/ui/camera/CameraPage'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/pages/BaseTemplate'
import { FooterBar } from '@/ui/pages/FooterBar'
import { FooterButtons } from '@/ui/pages/FooterButtons'
import type { FooterButton } from '@/ui/pages/types'
import { FullWidthImage } from '@/ui/pictures/FullWidthImage'
import { appColors, appMetrics } from '@/ui/theme'
import { changeClaim, useOdometerPhoto } from '../coupon/odometerPhoto'
import { type KpbCameraPreviewParams, uploadKpbType } from '../params'

/** Takes the photo of the odometer, which belongs into the green box. */
export function KpbCamera({ navigation }: ScreenProps) {
  const keep = async (camera: PickedPicture) => {
    await changeClaim({ camera: { ...camera } })
    navigation.navigate('KpbCameraPreview', { uploadKpbType: uploadKpbType.CAMERA })
  }
  return (
    <CameraPage
      navigation={navigation}
      title="Ambil Foto"
      options={{ quality: Helpers.getCameraQualityConfig(store.getState()), width: 1000 }}
      onPicture={keep}
    >
      <View style={styles.band}>
        <Text center white size16>
          {'Pastikan angka spedometer kamu di\n dalam kotak hijau'}
        </Text>
      </View>
      <View style={styles.guide} />
    </CameraPage>
  )
}

/** The photo that was taken or chosen, before it is sent. */
export function KpbCameraPreview({ navigation, route }: ScreenProps<KpbCameraPreviewParams>) {
  const isChosen = route.params?.uploadKpbType === uploadKpbType.GALLERY
  const photo = useAppSelector(({ booking }) => booking.kpbForm?.camera)
  const { pickFromGallery } = useOdometerPhoto(navigation)
  const { upload } = useMedia()

  const send = async () => {
    const { uri = '', fileName } = photo ?? {}
    const reply = await upload({ uri, fileName })
    if (!reply?.data) return
    await changeClaim({ upload: reply })
    navigation.navigate('KpbForm')
  }
  return (
    <PhotoPage
      navigation={navigation}
      uri={photo?.uri}
      size={photo ?? undefined}
      buttons={[
        isChosen
          ? { text: 'PILIH FOTO ULANG', full: true, bordered: true, onPress: pickFromGallery }
          : { text: 'Ulangi Foto', full: true, bordered: true, onPress: () => navigation.navigate('KpbCamera') },
        { text: 'Kirim', full: true, disabled: !photo?.uri, onPress: send },
      ]}
    />
  )
}

/** The photo that was sent, with the way to another one. */
export function KpbUploadPreview({ navigation }: ScreenProps) {
  const uri = useAppSelector(({ booking }) => booking.kpbForm?.upload?.data)
  const { askSource } = useOdometerPhoto(navigation)
  return (
    <PhotoPage
      navigation={navigation}
      uri={uri}
      buttons={[{ text: 'Unggah Foto Ulang', full: true, bordered: true, onPress: askSource }]}
    />
  )
}

interface PhotoPageProps extends Pick<ScreenProps, 'navigation'> {
  uri?: string
  size?: { width?: number; height?: number }
  buttons: FooterButton[]
}

const PhotoPage = ({ navigation, uri, size, buttons }: PhotoPageProps) => (
  <BaseTemplate
    disableBottomSAV
    navigation={navigation}
    headerOptions={{ title: 'Foto Total Kilometer', back: true }}
    footer={
      <FooterBar>
        <FooterButtons column buttons={buttons} />
      </FooterBar>
    }
  >
    <Text center size16 black style={styles.hint}>
      {'Pastikan kilometer kamu terlihat\ndengan jelas'}
    </Text>
    <View style={styles.middle}>
      {uri ? <FullWidthImage key={uri} source={uri} width={size?.width} height={size?.height} /> : null}
    </View>
  </BaseTemplate>
)

const { gutter, screenHeight, screenWidth } = appMetrics
const { green } = appColors.collection
const GUIDE = { width: 200, height: 60 }

const styles = StyleSheet.create({
  band: { paddingVertical: gutter.base, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  guide: {
    ...GUIDE,
    position: 'absolute',
    top: screenHeight / 2 - 90,
    left: (screenWidth - GUIDE.width) / 2,
    borderWidth: 1,
    borderColor: green,
    pointerEvents: 'none',
  },
  hint: { padding: gutter.base },
  middle: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
})
