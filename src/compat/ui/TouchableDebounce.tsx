import { type ReactNode, useEffect, useRef } from 'react'
import { type StyleProp, TouchableHighlight, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { screenReaderLabel } from '@/ui/kit/labels'

const DELAY = 500

interface Props {
  onPress?: () => void
  /** "Opacity" fades while pressed; any other shows `underlayColor`. */
  type?: 'Opacity' | (string & {})
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  underlayColor?: string
  activeOpacity?: number
  /** Adds a shadow. */
  raised?: boolean
  children?: ReactNode
}

/** Debounces presses: `onPress` runs once, half a second after the last one. */
export function TouchableDebounce({ onPress, type, raised, underlayColor = '#ededed', ...props }: Props) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const latest = useRef(onPress)
  useEffect(() => {
    latest.current = onPress
  })
  useEffect(() => () => clearTimeout(timer.current), [])

  const press = () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(() => latest.current?.(), DELAY)
  }
  const shared = {
    role: 'button' as const,
    ...props,
    accessibilityLabel: screenReaderLabel(props),
    onPress: press,
    style: [props.style, raised && { boxShadow: '0px 4px 16px rgba(4, 8, 16, 0.10)' }],
  }
  if (type === 'Opacity') return <TouchableOpacity {...shared} />
  return (
    <TouchableHighlight {...shared} underlayColor={underlayColor}>
      <View>{props.children}</View>
    </TouchableHighlight>
  )
}
