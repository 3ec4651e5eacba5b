import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { BaseTouch, type BaseTouchProps } from '@/ui/buttons/BaseTouch'
import { Enclosing, useLook } from './look'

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
