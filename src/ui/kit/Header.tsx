import { StyleSheet } from 'react-native'
import { type BoxProps, KitBox } from './box'
import { useLook } from './look'
import { Text, type TextProps } from './Text'

/** The row at the top of a page, with a slot at either end and one between. */
export const Header = (props: BoxProps) => <KitBox kit="Header" {...props} />
export const Left = (props: BoxProps) => <KitBox kit="Left" {...props} />
export const Body = (props: BoxProps) => <KitBox kit="Body" {...props} />
export const Right = (props: BoxProps) => <KitBox kit="Right" {...props} />

export function Title({ style, ...props }: TextProps) {
  const look = useLook('Title', props)
  return (
    <Text numberOfLines={1} role="heading" aria-level={1} {...props} style={StyleSheet.flatten([look.style, style])} />
  )
}

export function Subtitle({ style, ...props }: TextProps) {
  const look = useLook('Subtitle', props)
  return <Text numberOfLines={1} {...props} style={StyleSheet.flatten([look.style, style])} />
}
