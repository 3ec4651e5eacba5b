import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { BaseTouch } from '@/ui/buttons/BaseTouch'
import { Text } from '@/ui/kit/Text'
import { Img } from '@/ui/pictures/Img'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface CardSquareProps {
  title?: string
  iconName?: string
  /** `iconName` is a URL. */
  iconIsURL?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** A small tile; four fill the width of the screen. */
export const CardSquare = ({
  title = 'Card Title',
  iconName = 'iconDone',
  iconIsURL = false,
  onPress,
  style,
}: CardSquareProps) => (
  <BaseTouch onPress={() => onPress?.()} style={[styles.tile, style]} testID="cardSquare_id_y3m7q1xe">
    <Img isURL={iconIsURL} name={iconName} resizeMode="contain" style={styles.icon} />
    <Text bold size10 black center>
      {title}
    </Text>
  </BaseTouch>
)

const { gutter, rounded, screenWidth } = appMetrics

const styles = StyleSheet.create({
  tile: {
    ...appStyles.boxShadowSoft,
    alignItems: 'center',
    width: screenWidth / 4 - 8,
    margin: gutter.extraSmall,
    paddingHorizontal: gutter.extraSmall,
    paddingVertical: 12,
    borderRadius: rounded.base,
    backgroundColor: appColors.collection.white,
  },
  icon: { width: 36, height: 36, marginBottom: gutter.small },
})
