import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

/** One matter of an order's confirmation, on a card of its own. */
export const OrderSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text bold size14 black role="heading" aria-level={2}>
      {title}
    </Text>
    {children}
  </View>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  card: {
    ...appStyles.boxShadowSoft,
    gap: 12,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
  },
})
