import { brand } from '@editions'
import type { TextStyle } from 'react-native'

/* Colours and text styles for what `src/device` draws. It may not import the theme, which is in `src/ui`. */
export const colors = {
  main: brand('#c12127'),
  softMain: brand('#fdecec'),
  black: '#444444',
  gray: '#606267',
  border: '#e5e5e5',
  background: '#f9f9f9',
  white: '#ffffff',
  overlay: 'rgba(0, 0, 0, 0.5)',
}

const createTextStyle = (fontFamily: string, fontSize: number, lineHeight: number, color: string): TextStyle => ({
  fontFamily,
  fontSize,
  lineHeight,
  color,
})

export const textStyles = {
  title: createTextStyle('Montserrat-SemiBold', 18, 26, colors.black),
  strong: createTextStyle('Montserrat-SemiBold', 14, 21, colors.black),
  body: createTextStyle('Montserrat-Medium', 14, 21, colors.black),
  small: createTextStyle('Montserrat-Regular', 12, 18, colors.gray),
  button: createTextStyle('Montserrat-SemiBold', 14, 21, colors.white),
}
