import { StyleSheet, View } from 'react-native'
import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'
import { appMetrics } from '@/ui/theme'

export const RowSkeletons = ({ count = 6 }: { count?: number }) => (
  <View style={styles.rows}>
    {Array.from({ length: count }, (_, index) => (
      <CardWideSkeleton key={index} height={52} radius={8} />
    ))}
  </View>
)

const styles = StyleSheet.create({ rows: { gap: 12, padding: appMetrics.gutter.base } })
