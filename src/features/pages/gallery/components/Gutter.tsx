import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { type Spacing, spacingOf } from '@/ui/layout/spacing'

export interface GutterProps extends Spacing {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Puts the theme's spacing around its content and fills the available space; `Space` takes only what it needs. */
export function Gutter({ style, children, ...spacing }: GutterProps) {
  return (
    <View style={{ flex: 1 }} testID="comp_id_87tspcan">
      <View style={[spacingOf(spacing), style]}>{children}</View>
    </View>
  )
}
