import type { ReactNode, Ref } from 'react'
import type { StyleProp, TextInput, TextInputProps, TextStyle, ViewStyle } from 'react-native'
import { Input as Field } from '@/ui/kit/Input'

export interface InputProps extends Omit<TextInputProps, 'value'> {
  /** Stands in the field while it is empty and floats above it afterwards. */
  label?: string
  value?: string | null
  /** Shows the digits as an amount of money. */
  formated?: boolean
  maskType?: string
  maskOptions?: { unit?: string; separator?: string; delimiter?: string; precision?: number }
  error?: string | null
  isForceError?: boolean
  info?: string | null
  disabled?: boolean
  /** Drops the line under a read-only field that has nothing to say there. */
  compact?: boolean
  disableUnderline?: boolean
  /** An icon, a small text button and a tag at the field's end; the first two call `iconAction`. */
  iconName?: string
  iconButton?: string
  iconAction?: () => void
  /** What a screen reader says of the icon. */
  iconLabel?: string
  tag?: string
  renderAction?: ReactNode
  textInputStyle?: StyleProp<TextStyle>
  inputContainerStyle?: StyleProp<ViewStyle>
  ref?: Ref<TextInput>
}

export function Input({ value, ...props }: InputProps) {
  return <Field {...props} value={value ?? ''} />
}
