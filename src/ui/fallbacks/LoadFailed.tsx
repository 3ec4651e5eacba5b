import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { errorTexts } from '@/data/popups'
import { CardEmpty } from '@/ui/fallbacks/CardEmpty'
import { appColors } from '@/ui/theme'

export interface LoadFailedProps {
  error: unknown
  onRetry: () => unknown
  imageName?: string
  style?: StyleProp<ViewStyle>
}

/** Says why something is not there, which is something else than having none. */
export const LoadFailed = ({ error, onRetry, imageName = 'iconFail', style }: LoadFailedProps) => (
  <CardEmpty
    imageName={imageName}
    text={errorTexts(error).text}
    textStyle={styles.reason}
    hasButton
    buttonText="Coba Lagi"
    onButtonPress={onRetry}
    style={style}
  />
)

const styles = StyleSheet.create({
  // Unlike an empty list's remark, it has to be read.
  reason: { color: appColors.collection.black },
})
