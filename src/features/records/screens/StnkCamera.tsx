import { StyleSheet, View } from 'react-native'
import type { ScreenProps } from '@/data/navigation/feature'
import { store } from '@/data/store'
import { mediaAction } from '@/data/store/actions'
import { getCameraQualityConfig } from '@/data/store/selectors'
import type { PickedPicture } from '@/device/storage/files'
import { CameraPage } from '@/ui/camera/CameraPage'
import { ScannerMask } from '@/ui/camera/ScannerMask'
import { Text } from '@/ui/kit/Text'
import { useFormSheet } from '@/ui/sheets/FormSheet'
import { appMetrics } from '@/ui/theme'
import { StnkContainer } from '../transfer/StnkContainer'

/** Takes the photo of the registration document, which the page below uploads. */
export function StnkCamera({ navigation }: ScreenProps) {
  const guide = useFormSheet()
  const returnPhoto = async (picture: PickedPicture) => {
    mediaAction.set({ imageData: picture })
    navigation.navigate('TransferMotorUpload', { cameraObj: picture })
  }
  return (
    <>
      <CameraPage
        title="Ambil Foto"
        headerOptions={{ rightIcon: 'iconInformationWhite', rightLabel: 'Panduan', rightAction: guide.open }}
        options={{ quality: getCameraQualityConfig(store.getState()), width: 1000 }}
        onPicture={returnPhoto}
      >
        <ScannerMask showAnimatedLine={false} />
        <View style={styles.hintBar}>
          <Text size16 white center>
            Pastikan STNK terlihat jelas
          </Text>
        </View>
      </CameraPage>
      <StnkContainer showSheet={guide.visible} onSheetClose={guide.close} />
    </>
  )
}

const styles = StyleSheet.create({
  hintBar: { padding: appMetrics.gutter.base, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
})
