import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import { Helpers } from '@/data/helpers'
import type { ScreenProps } from '@/data/navigation/feature'
import { NAVIGATION_LIST } from '@/data/navigation/list'
import { customNavigate } from '@/data/navigationHelpers'
import { alert } from '@/data/popups'
import { store } from '@/data/store'
import { mediaAction } from '@/data/store/actions'
import { Camera, type CameraHandle } from '@/device/camera'
import { NavType } from '@/helpers/enums'
import { BaseTouch } from '@/ui/BaseTouch'
import { useFormSheet } from '@/ui/FormSheet'
import { useIsInFront } from '@/ui/header/useIsInFront'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'
import { ScannerMask } from '@/ui/ScannerMask'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appMetrics } from '@/ui/theme'
import { StnkContainer } from '../components/StnkContainer'

const UNSUPPORTED = 'Device not support'

/** Takes the photo of the registration paper, which the page below uploads. */
export function StnkCamera({ navigation }: ScreenProps) {
  const camera = useRef<CameraHandle>(null)
  const [isReady, setReady] = useState(false)
  const guide = useFormSheet()
  const isInFront = useIsInFront()

  const take = blocking(async () => {
    try {
      const quality = Helpers.getCameraQualityConfig(store.getState())
      const picture = await camera.current?.takePicture({ quality, width: 1000 })
      if (!picture?.uri) throw new Error(UNSUPPORTED)
      mediaAction.set({ imageData: { ...picture } })
      customNavigate(navigation, {
        navType: NavType.ADD,
        nextPage: NAVIGATION_LIST.TRANSFERMOTOR_UPLOAD,
        nextParams: { cameraObj: picture },
      })
    } catch (error) {
      alert('Terjadi kesalahan', (error as Error).message || UNSUPPORTED)
      camera.current?.resumePreview()
    }
  })

  return (
    <>
      <BaseTemplate
        disableBottomSAV
        headerOptions={{
          title: 'Ambil Foto',
          back: true,
          rightIcon: 'iconInformationWhite',
          rightLabel: 'Panduan',
          rightAction: guide.open,
        }}
        style={styles.ground}
      >
        {isInFront ? (
          <Camera ref={camera} onReady={() => setReady(true)} style={StyleSheet.absoluteFill}>
            <ScannerMask showAnimatedLine={false} />
          </Camera>
        ) : null}
        <View style={styles.band}>
          <Text size16 white center>
            Pastikan STNK terlihat jelas
          </Text>
        </View>
        <BaseTouch accessibilityLabel="Ambil foto" disabled={!isReady} onPress={take} style={styles.shutter}>
          <Img name="snapCamera" resizeMode="contain" style={styles.picture} />
        </BaseTouch>
      </BaseTemplate>
      <StnkContainer showSheet={guide.visible} onSheetClose={guide.close} />
    </>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: '#000000' },
  band: { padding: appMetrics.gutter.base, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  shutter: { position: 'absolute', bottom: 48, alignSelf: 'center' },
  picture: { width: 80, height: 80 },
})
