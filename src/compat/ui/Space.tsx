import { View } from 'react-native'
import type { GutterProps } from '@/features/pages/gallery/components/Gutter'
import { spacingOf } from '@/ui/layout/spacing'

/** Puts the theme's spacing around its content. */
export function Space({ style, children, ...spacing }: GutterProps) {
  return (
    <View style={[spacingOf(spacing), style]} testID="comp_id_k2v9m4xq">
      {children}
    </View>
  )
}
