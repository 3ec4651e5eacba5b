import type { Ref } from 'react'
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native'
import { keepCaret } from '@/device/screen/caret'
import { appMetrics, Theme } from '@/ui/theme'
import { useEnter } from './formPage'
import { spokenLabel } from './labels'
import { useLook } from './look'

/** On the narrowest phones a hint of more letters ends in dots, unless it is smaller. */
const LONG_HINT = appMetrics.isNarrow ? 28 : Number.POSITIVE_INFINITY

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
  const submit = useEnter()
  const isLong = !props.value && !props.multiline && (props.placeholder?.length ?? 0) > LONG_HINT
  return (
    <TextInput
      allowFontScaling={false}
      placeholderTextColor={Theme.input.disableColor as ColorValue}
      underlineColorAndroid="transparent"
      onSubmitEditing={props.returnKeyType === 'search' ? undefined : submit}
      {...look.rest}
      onChange={(event) => {
        keepCaret(event)
        props.onChange?.(event)
      }}
      multiline={props.multiline}
      accessibilityLabel={spokenLabel(props) ?? props.placeholder}
      style={[styles.field, look.style, style, isLong && styles.small]}
    />
  )
}

const styles = StyleSheet.create({
  // The row around shows the focus.
  field: { minWidth: 0, paddingVertical: 0, outlineStyle: 'solid', outlineWidth: 0 },
  small: { fontSize: 13 },
})
