import { type Ref, use } from 'react'
import {
  type ColorValue,
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native'
import { Theme } from '@/ui/theme'
import { FormPageContext } from './formPage'
import { spokenLabel } from './labels'
import { useLook } from './look'

/** What a ref to a field gives. */
export type InputField = TextInput

export interface KitInputProps extends TextInputProps {
  style?: StyleProp<TextStyle>
  ref?: Ref<TextInput>
}

/**
 * The bare text field, for rows and search boxes. Forms use `@/ui/Input`, which adds label, underline and error.
 */
export function Input({ style, ...props }: KitInputProps) {
  const look = useLook('Input', props)
  const page = use(FormPageContext)
  // A keyboard's Enter sends the form. On the phone the same key only puts the keyboard away.
  const submit = Platform.OS === 'web' && props.returnKeyType !== 'search' ? () => page?.submit() : undefined
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={Theme.input.disableColor as ColorValue}
      underlineColorAndroid="transparent"
      onSubmitEditing={submit}
      {...look.rest}
      multiline={props.multiline}
      accessibilityLabel={spokenLabel(props) ?? props.placeholder}
      style={[styles.field, look.style, style]}
    />
  )
}

const styles = StyleSheet.create({
  // The row around shows the focus.
  field: { minWidth: 0, paddingVertical: 0, outlineStyle: 'solid', outlineWidth: 0 },
})
