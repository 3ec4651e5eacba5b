import type { Ref } from 'react'
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native'
import { Theme } from '@/ui/theme'
import { spokenLabel } from './labels'
import { useLook } from './look'

export interface KitInputProps extends TextInputProps {
  style?: StyleProp<TextStyle>
  ref?: Ref<TextInput>
}

/**
 * The bare text field, for rows and search boxes. Forms use `@/ui/Input`, which adds label, underline and error.
 */
export function Input({ style, ...props }: KitInputProps) {
  const look = useLook('Input', props)
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={Theme.input.disableColor as ColorValue}
      underlineColorAndroid="transparent"
      {...props}
      accessibilityLabel={spokenLabel(props) ?? props.placeholder}
      style={[styles.field, look.style, style]}
    />
  )
}

const styles = StyleSheet.create({
  field: { minWidth: 0, paddingVertical: 0 },
})
