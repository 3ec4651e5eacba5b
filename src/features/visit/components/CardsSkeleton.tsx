import { StyleSheet, View } from 'react-native'
import { appMetrics } from '@/ui/theme'
import { CardWideSkeleton } from '@/ui/waiting/CardWideSkeleton'

/** Cards of these heights, until the real ones are there. */
export const CardsSkeleton = ({ heights }: { heights: number[] }) => (
  <View role="status" accessibilityLabel="Memuat" style={styles.list}>
    {heights.map((height, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they keep their places
      <CardWideSkeleton key={at} height={height} radius={appMetrics.rounded.large} />
    ))}
  </View>
)

const styles = StyleSheet.create({ list: { gap: appMetrics.gutter.base } })
