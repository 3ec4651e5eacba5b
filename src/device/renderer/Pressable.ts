import {
  createElement,
  type KeyboardEvent,
  type MouseEvent,
  type PointerEvent,
  type ReactNode,
  useRef,
  useState,
} from 'react'
import FullPressable from 'react-native-web/dist/exports/Pressable/index.js'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import { type ElementProps, elementOf, view$raw } from './attributes'

interface State {
  pressed: boolean
}

interface PressableProps extends Omit<ElementProps, 'children'> {
  onPress?: ((event: MouseEvent) => void) | null
  disabled?: boolean | null
  style?: unknown
  children?: ReactNode | ((state: State) => ReactNode)
}

/** A finger that only wants to scroll lights nothing up. */
const TOUCH = 50

/** Who drags the mouse across a text wants to copy it, not to press it. */
function isSelecting({ detail, currentTarget }: MouseEvent) {
  const selection = detail ? getSelection() : null
  return selection?.type === 'Range' && currentTarget.contains(selection.anchorNode)
}

/** Takes the place of the library's own in the browser, as `View` does. */
export default function Pressable(props: PressableProps) {
  const [pressed, setPressed] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const { onPress, disabled, style, children, ...others } = props

  const letGo = () => {
    clearTimeout(timer.current)
    setPressed(false)
  }
  const handlers = {
    onClick: (event: MouseEvent) => {
      event.stopPropagation()
      if (!event.altKey && !isSelecting(event)) onPress?.(event)
    },
    // Of several in one another only the innermost is pressed: each of them has a `tabindex`.
    onPointerDown: ({ button, target, currentTarget }: PointerEvent) => {
      if (!button && (target as Element).closest('[tabindex]') === currentTarget)
        timer.current = setTimeout(setPressed, TOUCH, true)
    },
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      const { target, currentTarget, key, repeat } = event
      if (target !== currentTarget || (key !== 'Enter' && (key !== ' ' || currentTarget.role !== 'button'))) return
      event.stopPropagation()
      if (key !== 'Enter' || currentTarget.tagName === 'BUTTON') return
      // Else the browser presses a button around it, too.
      event.preventDefault()
      if (!repeat) currentTarget.click()
    },
  }
  const state = { pressed, hovered: false, focused: false }
  const element = elementOf('div', others, [
    view$raw,
    disabled ? styles.disabled : styles.active,
    typeof style === 'function' ? style(state) : style,
  ])
  if (!element) return createElement(FullPressable, props)

  const { tag, attributes } = element
  return createElement(
    tag,
    {
      ...attributes,
      onPointerUp: letGo,
      onPointerLeave: letGo,
      onPointerCancel: letGo,
      ...(disabled ? { 'aria-disabled': true, disabled: tag === 'button' || undefined } : handlers),
      tabIndex: props.tabIndex ?? (disabled ? -1 : 0),
    },
    typeof children === 'function' ? children(state) : children,
  )
}

const styles = StyleSheet.create({
  active: { cursor: 'pointer', touchAction: 'manipulation' },
  disabled: { pointerEvents: 'box-none' },
})
