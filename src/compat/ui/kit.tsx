import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { BaseTouch, type BaseTouchProps } from '@/ui/buttons/BaseTouch'
import { type BoxProps, KitBox } from '@/ui/kit/box'
import { KitStyleContext, useKitStyle } from '@/ui/kit/kitStyle'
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
  const kitStyle = useKitStyle('Title', props)
  return (
    <Text
      numberOfLines={1}
      role="heading"
      aria-level={1}
      {...props}
      style={StyleSheet.flatten([kitStyle.style, style])}
    />
  )
}

export function Subtitle({ style, ...props }: TextProps) {
  const kitStyle = useKitStyle('Subtitle', props)
  return <Text numberOfLines={1} {...props} style={StyleSheet.flatten([kitStyle.style, style])} />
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
  const kitStyle = useKitStyle('Item', props)
  return (
    <KitStyleContext value={kitStyle.childStyles}>
      <View {...kitStyle.rest} style={[kitStyle.style as ViewStyle, style]}>
        {children}
      </View>
    </KitStyleContext>
  )
}

/** The label in the row of a bare text field. */
export function Label({ style, ...props }: TextProps & { focused?: boolean }) {
  const kitStyle = useKitStyle('Label', props)
  return <Text {...kitStyle.rest} style={[kitStyle.style, style]} />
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
  const kitStyle = useKitStyle('ListItem', props)
  const box = [kitStyle.style as ViewStyle, style]
  return (
    <KitStyleContext value={kitStyle.childStyles}>
      {props.onPress ? (
        <BaseTouch aria-selected={props.selected} {...kitStyle.rest} style={box}>
          {children}
        </BaseTouch>
      ) : (
        <View testID={props.testID} style={box}>
          {children}
        </View>
      )}
    </KitStyleContext>
  )
}
