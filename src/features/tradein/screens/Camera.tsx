import { useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import { Helpers } from '@/data/helpers'
import type { ScreenProps } from '@/data/navigation/feature'
import { alert } from '@/data/popups'
import { store } from '@/data/store'
import { Camera, type CameraHandle } from '@/device/camera'
import { sizeToScreenRatio } from '@/helpers/screens'
import { BaseTouch } from '@/ui/BaseTouch'
import { useIsInFront } from '@/ui/header/useIsInFront'
import { Img } from '@/ui/Img'
import { Text } from '@/ui/kit/Text'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { FormTemplate } from '@/ui/templates/FormTemplate'
import { appColors, appMetrics } from '@/ui/theme'
import { journeyRoute, useTradeIn } from '../journey'
import { setPending, useTradeInPhoto } from '../useTradeInPhoto'

const HINT = 'Pastikan foto motor kamu di dalam bingkai merah & terlihat nomor polisi'
const UNSUPPORTED = 'Device not support'

/** Takes the photo of the old motorcycle. */
export function TradeIn_Camera({ navigation }: ScreenProps) {
  const camera = useRef<CameraHandle>(null)
  const [isReady, setReady] = useState(false)
  const isInFront = useIsInFront()

  const takeCamera = blocking(async () => {
    try {
      const quality = Helpers.getCameraQualityConfig(store.getState())
      const picture = await camera.current?.takePicture({ quality, width: 1000 })
      if (!picture) throw new Error(UNSUPPORTED)
      await setPending({ camera: picture })
      navigation.navigate(journeyRoute('TradeIn_CameraPreview'))
    } catch (error) {
      alert('Terjadi kesalahan', (error as Error).message || UNSUPPORTED)
    }
    camera.current?.resumePreview()
  })

  return (
    <BaseTemplate
      disableBottomSAV
      navigation={navigation}
      headerOptions={{ title: 'Ambil Foto', back: true }}
      style={styles.ground}
    >
      {isInFront ? <Camera ref={camera} onReady={() => setReady(true)} style={StyleSheet.absoluteFill} /> : null}
      <View style={styles.frame} />
      <View style={styles.band}>
        <Text size14 white center>
          {HINT}
        </Text>
      </View>
      {isReady ? (
        <BaseTouch accessibilityLabel="Ambil foto" onPress={takeCamera} style={styles.shutter}>
          <Img name="snapCamera" resizeMode="contain" style={styles.snap} />
        </BaseTouch>
      ) : null}
    </BaseTemplate>
  )
}

/** Shows the photo just taken: once more, or off it goes. */
export function TradeIn_CameraPreview({ navigation }: ScreenProps) {
  const photo = useTradeIn().pending.camera
  const { setTradeInMedia } = useTradeInPhoto()
  const [isSending, setSending] = useState(false)

  const handleSend = async () => {
    if (!photo) return
    setSending(true)
    const isSent = await setTradeInMedia(photo)
    setSending(false)
    if (isSent) navigation.navigate(journeyRoute('TradeIn_ManualInspectDocument'))
  }

  return (
    <FormTemplate
      navigation={navigation}
      headerOptions={{ title: 'Ambil Foto', back: true }}
      footerOptions={{
        position: 'fixed',
        button: [
          {
            text: 'Ulangi Foto',
            full: true,
            bordered: true,
            onPress: () => navigation.navigate(journeyRoute('TradeIn_Camera')),
          },
          { text: 'Kirim', full: true, disabled: !photo?.uri || isSending, onPress: handleSend },
        ],
      }}
    >
      <Text size14 black center style={styles.hint}>
        {HINT}
      </Text>
      {photo?.uri ? (
        <Image
          source={{ uri: photo.uri }}
          accessibilityLabel="Foto motor"
          style={sizeToScreenRatio(photo.width, photo.height, windowWidth)}
        />
      ) : null}
    </FormTemplate>
  )
}

const { gutter, windowWidth, windowHeight } = appMetrics
const SIDE = windowWidth - 2 * gutter.extraLarge

const styles = StyleSheet.create({
  ground: { backgroundColor: '#000000' },
  band: { padding: gutter.base, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  /** Only a guide: the whole picture is kept. */
  frame: {
    position: 'absolute',
    top: windowHeight / 5,
    alignSelf: 'center',
    width: SIDE,
    height: SIDE,
    borderWidth: 1,
    borderColor: appColors.collection.main,
    pointerEvents: 'none',
  },
  shutter: { position: 'absolute', bottom: gutter.extraLarge, alignSelf: 'center' },
  snap: { width: 72, height: 72 },
  hint: { padding: gutter.base },
})
