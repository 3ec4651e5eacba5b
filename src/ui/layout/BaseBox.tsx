import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface BaseBoxProps {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** The box's place in its row. */
  index?: number
}

/** A white card that shares its row with others. */
export function BaseBox({ children, style, index = 0 }: BaseBoxProps) {
  return (
    <View testID="baseBox_id_q7m2xk4d" style={[styles.cell, index === 0 ? styles.first : styles.next]}>
      <View style={[styles.card, style]}>{children}</View>
    </View>
  )
}

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  cell: { flex: 1 },
  first: { marginLeft: 0, marginRight: gutter.small },
  next: { marginLeft: gutter.small, marginRight: 0 },
  card: {
    ...appStyles.boxShadow,
    flex: 1,
    borderRadius: rounded.base,
    backgroundColor: appColors.collection.white,
  },
})
