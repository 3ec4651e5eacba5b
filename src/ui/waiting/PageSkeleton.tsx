import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { appMetrics } from '@/ui/theme'
import { waiting } from '@/ui/waiting/waiting'
import { CardWideSkeleton } from './CardWideSkeleton'

interface PageSkeletonProps {
  /** Of each card, from the top. */
  heights: number[]
  /** The high ones have a picture across their upper half. */
  pictured?: boolean
  style?: StyleProp<ViewStyle>
}

const { rounded, gutter } = appMetrics
const radius = rounded.large

/** The cards of a page that are on their way. */
export const PageSkeleton = ({ heights, pictured = false, style }: PageSkeletonProps) => (
  <View {...waiting} style={[styles.cards, style]}>
    {heights.map((height, at) => (
      <CardWideSkeleton key={at} height={height} radius={radius} pictured={pictured && height >= 200} />
    ))}
  </View>
)

const styles = StyleSheet.create({ cards: { gap: gutter.base } })
