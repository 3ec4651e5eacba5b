import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

/** The white card that holds one matter of a page. */
export const Card = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.card, style]}>{children}</View>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  card: {
    ...appStyles.boxShadowSoft,
    gap: gutter.base,
    marginHorizontal: gutter.base,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
  },
})
