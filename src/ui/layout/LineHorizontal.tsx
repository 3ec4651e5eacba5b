import { type StyleProp, View, type ViewStyle } from 'react-native'
import { cachedStyle } from '@/ui/kit/kitStyle'
import { appColors, appMetrics, type CollectionColor } from '@/ui/theme'

interface Props {
  height?: number
  /** A colour of the palette by name. */
  borderColor?: CollectionColor | (string & {})
  style?: StyleProp<ViewStyle>
}

export function LineHorizontal({ height = 1, borderColor = 'softGray', style }: Props) {
  const backgroundColor = appColors.collection[borderColor as CollectionColor]
  return (
    <View
      style={[cachedStyle({ height, backgroundColor, marginVertical: appMetrics.gutter.base }), style]}
      testID="lineHorizontal_id_q7c2m5tw"
    />
  )
}
