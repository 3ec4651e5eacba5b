import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics, appStyles } from '@/ui/theme'

interface Props {
  title?: string
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

export const Card = ({ title, children, style }: Props) => (
  <View style={[styles.card, style]}>
    {title ? (
      <Text semibold size16 black role="heading" aria-level={2}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
)

const { gutter, rounded } = appMetrics

const styles = StyleSheet.create({
  card: {
    ...appStyles.boxShadowSoft,
    gap: gutter.base,
    padding: gutter.base,
    borderRadius: rounded.large,
    backgroundColor: appColors.collection.white,
  },
})
