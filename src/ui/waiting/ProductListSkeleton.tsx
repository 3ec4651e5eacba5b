import { StyleSheet, View } from 'react-native'
import { appColors, appMetrics } from '@/ui/theme'
import { CardWideSkeleton } from '@/ui/waiting/CardWideSkeleton'

/** Cards that are still on their way. */
export const ListWaiting = () => (
  <View style={styles.cards}>
    {[0, 1, 2].map((place) => (
      <View key={place} style={styles.card}>
        <View style={styles.texts}>
          <CardWideSkeleton width="80%" height={18} />
          <CardWideSkeleton width="50%" height={16} />
        </View>
        <CardWideSkeleton width={100} height={100} />
      </View>
    ))}
  </View>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  cards: { gap: 12 },
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
  },
  texts: { flex: 1, justifyContent: 'space-between' },
})
