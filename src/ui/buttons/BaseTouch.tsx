import type { ReactNode, Ref } from 'react'
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native'
import { Reach } from '@/ui/buttons/Reach'
import { spokenLabel } from '@/ui/kit/labels'

export interface BaseTouchProps extends Omit<PressableProps, 'style' | 'children' | 'disabled' | 'ref'> {
  /** How a press is answered: the content dims, the platform's own ripple, or not at all. */
  type?: 'opacity' | 'native' | 'pressable'
  /** How far the content dims. */
  activeOpacity?: number
  disabled?: boolean | null
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  ref?: Ref<View>
}

/** The press area of cards, rows, icons and chips. */
export function BaseTouch({
  type = 'opacity',
  activeOpacity = 0.6,
  style,
  disabled,
  children,
  'aria-selected': chosen,
  ...props
}: BaseTouchProps) {
  // In the browser a chosen button is a pressed one; what Android calls selected is a tab or row there.
  const state = props.role
    ? { 'aria-selected': chosen }
    : { 'aria-pressed': chosen, accessibilityState: { selected: chosen } }
  return (
    <Pressable
      role="button"
      android_ripple={type === 'native' ? { color: 'rgba(4, 8, 16, 0.08)' } : undefined}
      {...state}
      {...props}
      disabled={!!disabled}
      accessibilityLabel={spokenLabel(props)}
      style={({ pressed }) => [style, pressed && type === 'opacity' && { opacity: activeOpacity }]}
    >
      <Reach slop={props.hitSlop} />
      {children}
    </Pressable>
  )
}
