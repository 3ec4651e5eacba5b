import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { blocking } from '@/data/blocking'
import type { ScreenProps } from '@/data/navigation/feature'
import { alert, defaultError } from '@/data/popups'
import { userAction } from '@/data/store/actions'
import { Camera, type CameraHandle } from '@/device/camera'
import { BaseTouch } from '@/ui/BaseTouch'
import { useIsInFront } from '@/ui/header/useIsInFront'
import { Img } from '@/ui/Img'
import { BaseTemplate } from '@/ui/templates/BaseTemplate'
import { appColors, appMetrics } from '@/ui/theme'

/** Takes the photo of the applicant's ID card. */
export function CreditOcrCamera({ navigation }: ScreenProps) {
  const camera = useRef<CameraHandle>(null)
  const [isReady, setReady] = useState(false)
  const isInFront = useIsInFront()

  const takePicture = blocking(async () => {
    try {
      const photo = await camera.current?.takePicture({ width: 600, quality: 0.9 })
      if (!photo) return alert('Terjadi kesalahan', 'Device not support')
      await userAction.set({ userCredit: { camera: photo } })
      navigation.navigate('CreditVerifyIdCard')
    } catch (error) {
      defaultError(error)
    } finally {
      camera.current?.resumePreview()
    }
  })

  return (
    <BaseTemplate
      disableBottomSAV
      navigation={navigation}
      headerOptions={{ title: 'Ambil Foto KTP', back: true }}
      style={styles.ground}
    >
      {isInFront ? <Camera ref={camera} onReady={() => setReady(true)} style={StyleSheet.absoluteFill} /> : null}
      {isReady ? (
        <View style={styles.guide}>
          <View style={styles.frame}>
            {CORNERS.map((corner, at) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the four corners stay where they are
              <View key={at} style={[styles.corner, corner]} />
            ))}
          </View>
          <BaseTouch accessibilityLabel="Ambil foto" onPress={takePicture}>
            <Img name="snapCamera" resizeMode="contain" style={styles.snap} />
          </BaseTouch>
        </View>
      ) : null}
    </BaseTemplate>
  )
}

const { gutter, rounded } = appMetrics
const EDGE = 4
const ROUND = rounded.large

const styles = StyleSheet.create({
  ground: { justifyContent: 'flex-end', backgroundColor: '#000000' },
  guide: { alignItems: 'center', gap: 2 * gutter.extraLarge, paddingBottom: gutter.extraLarge },
  /** The proportions of an ID card. Only a guide: the whole picture is kept. */
  frame: { width: 323, height: 204, pointerEvents: 'none' },
  corner: { position: 'absolute', width: 44, height: 44, borderColor: appColors.collection.main },
  snap: { width: 72, height: 72 },
})

const CORNERS = [
  { top: 0, left: 0, borderTopWidth: EDGE, borderLeftWidth: EDGE, borderTopLeftRadius: ROUND },
  { top: 0, right: 0, borderTopWidth: EDGE, borderRightWidth: EDGE, borderTopRightRadius: ROUND },
  { bottom: 0, left: 0, borderBottomWidth: EDGE, borderLeftWidth: EDGE, borderBottomLeftRadius: ROUND },
  { bottom: 0, right: 0, borderBottomWidth: EDGE, borderRightWidth: EDGE, borderBottomRightRadius: ROUND },
] as const
