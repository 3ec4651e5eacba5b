import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { BaseTouch, type BaseTouchProps } from '@/ui/buttons/BaseTouch'
import { type BoxProps, KitBox } from '@/ui/kit/box'
import { Enclosing, useLook } from '@/ui/kit/look'
import { Text, type TextProps } from '@/ui/kit/Text'

/** A small pill around a short text. */
export const Badge = (props: BoxProps<'primary' | 'info' | 'success' | 'warning' | 'danger'>) => (
  <KitBox kit="Badge" {...props} />
)

/** The header row of a page, with `Left`, `Body` and `Right` inside. */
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

interface ItemProps extends ViewProps {
  /** Position of the label. */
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

/** The label in the row of a bare text field. */
export function Label({ style, ...props }: TextProps & { focused?: boolean }) {
  const look = useLook('Label', props)
  return <Text {...look.rest} style={[look.style, style]} />
}

interface ListItemProps extends Omit<BaseTouchProps, 'type'> {
  /** Heads a group of rows. */
  itemDivider?: boolean
  selected?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** One row of a list; it takes presses when it has an `onPress`. */
export function ListItem({ style, children, ...props }: ListItemProps) {
  const look = useLook('ListItem', props)
  const box = [look.style as ViewStyle, style]
  return (
    <Enclosing value={look.inside}>
      {props.onPress ? (
        <BaseTouch aria-selected={props.selected} {...look.rest} style={box}>
          {children}
        </BaseTouch>
      ) : (
        <View testID={props.testID} style={box}>
          {children}
        </View>
      )}
    </Enclosing>
  )
}
