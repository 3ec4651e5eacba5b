import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Title } from '@/ui/layout/Title'
import { appColors, appMetrics } from '@/ui/theme'

const { gutter } = appMetrics

interface Props {
  title?: string
  disableGutterBottom?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A white section of a page, with or without a title. */
export function Wrapper({ title, disableGutterBottom, style, children }: Props) {
  return (
    <View
      style={[
        {
          padding: gutter.large,
          marginBottom: disableGutterBottom ? 0 : gutter.base,
          backgroundColor: appColors.collection.white,
        },
        style,
      ]}
      testID="comp_id_t5z8c1ur"
    >
      {title ? <Title text={title} disableGutterTop /> : null}
      {children}
    </View>
  )
}
