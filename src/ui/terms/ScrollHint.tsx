import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { SvgIcon } from '@/ui/icons/SvgIcon'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface Props {
  onPress: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** Says that a text goes on below, and leads to its end. */
export const ScrollHint = ({ onPress, style, testID }: Props) => (
  <BaseTouch onPress={onPress} hitSlop={8} testID={testID} style={[styles.hint, style]}>
    <Text main bold size12>
      Geser ke bawah
    </Text>
    <SvgIcon name="arrow-down" size={16} />
  </BaseTouch>
)

const { gutter } = appMetrics

const styles = StyleSheet.create({
  hint: {
    ...appStyles.boxShadow,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: gutter.extraSmall,
    height: 32,
    paddingHorizontal: gutter.base,
    borderRadius: 16,
    backgroundColor: appColors.collection.white,
  },
})
