import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { userAction } from '@/data/store/actions'
import { CameraPage } from '@/ui/camera/CameraPage'
import { appColors, appMetrics } from '@/ui/theme'

/** Takes the photo of the applicant's ID card. */
export const CreditOcrCamera = ({ navigation }: ScreenProps) => (
  <CameraPage
    title="Ambil Foto KTP"
    options={{ width: 600, quality: 0.9 }}
    onPicture={async (photo) => {
      await userAction.set({ userCredit: { camera: photo } })
      navigation.navigate('CreditVerifyIdCard')
    }}
    guide={
      <View style={styles.frame}>
        {CORNERS.map((corner, index) => (
          <View key={index} style={[styles.corner, corner]} />
        ))}
      </View>
    }
  />
)

const BORDER = 4
/** The proportions of an ID card. Only a guide: the whole picture is kept. */
const WIDTH = Math.min(323, appMetrics.screenWidth - 2 * appMetrics.gutter.base)
const RADIUS = appMetrics.rounded.large

const styles = StyleSheet.create({
  frame: { width: WIDTH, height: (WIDTH * 204) / 323, pointerEvents: 'none' },
  corner: { position: 'absolute', width: 44, height: 44, borderColor: appColors.collection.main },
})

const CORNERS = [
  { top: 0, left: 0, borderTopWidth: BORDER, borderLeftWidth: BORDER, borderTopLeftRadius: RADIUS },
  { top: 0, right: 0, borderTopWidth: BORDER, borderRightWidth: BORDER, borderTopRightRadius: RADIUS },
  { bottom: 0, left: 0, borderBottomWidth: BORDER, borderLeftWidth: BORDER, borderBottomLeftRadius: RADIUS },
  { bottom: 0, right: 0, borderBottomWidth: BORDER, borderRightWidth: BORDER, borderBottomRightRadius: RADIUS },
] as const
