import type { ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { BaseTouch, type BaseTouchProps } from '@/ui/BaseTouch'
import { Text } from '@/ui/kit/Text'

export interface InputTouchProps extends Omit<BaseTouchProps, 'children' | 'style'> {
  label?: ReactNode
  labelTextStyle?: StyleProp<TextStyle>
  value?: string | null
  placeholder?: string
  valueTextStyle?: StyleProp<TextStyle>
  iconName?: string
  iconOnPress?: (() => void) | null
  gutterTop?: boolean
  error?: string | null
  disableUnderline?: boolean
  inputContainerStyle?: StyleProp<ViewStyle>
}

export function InputTouch({ label, value, placeholder, ...touch }: InputTouchProps) {
  return (
    <BaseTouch {...touch}>
      <Text>{label}</Text>
      <Text>{value || placeholder}</Text>
    </BaseTouch>
  )
}
