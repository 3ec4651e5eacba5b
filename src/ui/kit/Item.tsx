import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { Enclosing, useLook } from './look'

interface ItemProps extends ViewProps {
  /** Where the label stands. */
  floatingLabel?: boolean
  fixedLabel?: boolean
  stackedLabel?: boolean
  inlineLabel?: boolean
  /** The border: below only, all around, or a pill. */
  underline?: boolean
  regular?: boolean
  rounded?: boolean
  success?: boolean
  error?: boolean
  disabled?: boolean
  picker?: boolean
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** The row of a bare text field with its label and icons. */
export function Item({ style, children, ...props }: ItemProps) {
  const look = useLook('Item', props)
  return (
    <Enclosing value={look.inside}>
      <View {...look.rest} style={[look.style as ViewStyle, style]}>
        {children}
      </View>
    </Enclosing>
  )
}
