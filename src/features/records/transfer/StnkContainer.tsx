import { StyleSheet, View } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { FormSheet } from '@/ui/sheets/FormSheet'
import { appMetrics, appStyles } from '@/ui/theme'

interface Props {
  showSheet?: boolean
  onSheetClose?: () => void
}

/** Shows what has to be readable on a photo of the registration document. */
export const StnkContainer = ({ showSheet = false, onSheetClose }: Props) => (
  <FormSheet
    visible={showSheet}
    onClose={onSheetClose}
    snapPoints={['60%']}
    enableContentPanningGesture={false}
    accessibilityLabel="Panduan Upload STNK"
  >
    <View style={appStyles.page}>
      <View style={styles.header}>
        <Text semibold size18 black role="heading" style={appStyles.flex1}>
          Panduan Upload STNK
        </Text>
        <BaseTouch accessibilityLabel="Tutup" hitSlop={12} onPress={onSheetClose}>
          <SvgIcon name="iconCloseRed24px" />
        </BaseTouch>
      </View>
      <Img name="stnkTutorial" resizeMode="contain" style={styles.picture} />
      <Text medium size14 black center>
        Informasi minimal yang ada di STNK
      </Text>
    </View>
  </FormSheet>
)

const { gutter, screenWidth, screenHeight } = appMetrics

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: gutter.base },
  picture: { width: screenWidth - gutter.base * 2, height: screenHeight * 0.34 },
})
