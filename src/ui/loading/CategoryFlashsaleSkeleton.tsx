import type { StyleProp, ViewStyle } from 'react-native'
import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'
import { appMetrics } from '@/ui/theme'

const { large } = appMetrics.gutter

/** The skeleton of a category chip. */
export const CategoryFlashsaleSkeleton = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <CardWideSkeleton width={5 * large} height={1.5 * large} radius={0.75 * large} style={style} />
)
