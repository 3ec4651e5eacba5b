import { StyleSheet, View } from 'react-native'
import { appMetrics } from '@/ui/theme'
import { CardWideSkeleton } from '@/ui/waiting/CardWideSkeleton'

/** Cards on their way. */
export const Skeletons = ({ height, count = 3 }: { height: number; count?: number }) => (
  <View role="status" accessibilityLabel="Memuat" style={styles.list}>
    {Array.from({ length: count }, (_, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they keep their places
      <CardWideSkeleton key={at} height={height} radius={appMetrics.rounded.large} />
    ))}
  </View>
)

const styles = StyleSheet.create({ list: { gap: appMetrics.gutter.base } })
