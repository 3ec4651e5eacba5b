import { atom, useAtomValue } from 'jotai'
import { type ReactNode, type Ref, use, useEffect, useRef, useState } from 'react'
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { type LoadingOptions, loadingAtom } from '@/data/atoms'
import { NamedIcon } from '@/ui/icons/NamedIcon'
import { FormPageContext } from '@/ui/kit/formPage'
import { spokenLabel } from '@/ui/kit/labels'
import { Enclosing, useLook } from '@/ui/kit/look'
import { Spinner } from '@/ui/kit/Spinner'
import { Text, type TextProps } from '@/ui/kit/Text'
import { Reach } from './Reach'

export interface ButtonProps extends Omit<PressableProps, 'style' | 'children' | 'disabled' | 'onPress' | 'ref'> {
  /** The label. Children, when given, are drawn in its place; a plain text among them is drawn as label. */
  text?: ReactNode
  textProps?: TextProps
  children?: ReactNode
  /** A button whose handler returns a promise takes no second press until that has settled. */
  onPress?: ((event?: GestureResponderEvent) => unknown) | null
  disabled?: boolean | null
  /** A spinner beside the label; the button takes no press meanwhile. */
  isLoading?: boolean
  /** As wide as its place. */
  full?: boolean
  block?: boolean
  /** Outlined: the second choice beside a filled button. */
  bordered?: boolean
  /** Only the label. */
  transparent?: boolean
  small?: boolean
  large?: boolean
  rounded?: boolean
  dark?: boolean
  light?: boolean
  primary?: boolean
  info?: boolean
  success?: boolean
  warning?: boolean
  danger?: boolean
  /** Name of an icon or a picture before the label. */
  icon?: string
  iconType?: string
  /** Enter in a field of the page presses this button. The page frames see to it for their footers. */
  submits?: boolean
  style?: StyleProp<ViewStyle>
  ref?: Ref<View>
}

/** A handler that is still at work keeps the button from a second press; from a moment on it shows so. */
function useOnePress(onPress: ButtonProps['onPress']) {
  const atWork = useRef(false)
  const [waiting, setWaiting] = useState(false)
  const mounted = useRef(true)
  useEffect(() => {
    mounted.current = true
    return () => {
      mounted.current = false
    }
  }, [])

  const press = (event?: GestureResponderEvent) => {
    if (atWork.current) return
    const result = onPress?.(event)
    if (!(result instanceof Promise)) return
    atWork.current = true
    const slow = setTimeout(() => mounted.current && setWaiting(true), 200)
    const settle = () => {
      atWork.current = false
      clearTimeout(slow)
      if (mounted.current) setWaiting(false)
    }
    void result.finally(settle)
  }
  return { press, waiting }
}

/** Lets Enter in a field of the page press the button while it takes presses. */
function useSubmit(press: (event?: GestureResponderEvent) => void, submits: boolean, enabled: boolean) {
  const page = use(FormPageContext)
  const current = useRef<(() => void) | null>(null)
  useEffect(() => {
    current.current = enabled ? () => press() : null
  })
  useEffect(() => {
    if (page && submits) return page.addSubmit(current)
  }, [page, submits])
}

const NO_OVERLAY = atom<{ visible: boolean; options?: LoadingOptions }>({ visible: false })

const isText = (node: unknown) => typeof node === 'string' || typeof node === 'number'

export function Button({
  text,
  textProps,
  children = text,
  onPress,
  disabled,
  isLoading,
  icon,
  iconType: _iconType,
  submits,
  style,
  ...props
}: ButtonProps) {
  const page = use(FormPageContext)
  const isMain = !props.bordered && !props.transparent && !props.small
  const { press, waiting } = useOnePress((event) => {
    if (isMain) page?.submitted()
    return onPress?.(event)
  })
  const busy = isLoading || waiting
  // One sign of waiting is enough: the overlay of the whole app has its own.
  const overlay = useAtomValue(busy ? loadingAtom : NO_OVERLAY)
  const showsBusy = busy && (!overlay.visible || overlay.options?.type === 'bar')
  useSubmit(press, !!submits, !disabled && !busy)
  const look = useLook('Button', { ...props, disabled: !!disabled })
  const { disabled: _disabled, ...rest } = look.rest
  const iconColor = look.inside.Icon?.at(-1)?.color as string | undefined
  const content = children ?? null
  const slop = props.hitSlop ?? (props.small ? 6 : undefined)
  const isLabel = Array.isArray(content) ? content.some(isText) : isText(content)
  // A button no wider than its label has no room beside it: there the spinner takes the label's place.
  const isTight = showsBusy && isLabel && !props.full && !props.block

  return (
    <Enclosing value={look.inside}>
      <Pressable
        role="button"
        hitSlop={slop}
        {...rest}
        accessibilityLabel={spokenLabel(props)}
        aria-busy={busy || undefined}
        disabled={!!disabled || busy}
        onPress={press}
        style={({ pressed }) => [
          look.style as ViewStyle,
          style,
          pressed && styles.pressed,
          disabled && isMain && page && styles.off,
        ]}
      >
        <Reach slop={slop} />
        {icon ? (
          <View style={[styles.icon, isTight && styles.hidden]}>
            <NamedIcon name={icon} size={20} color={iconColor} />
          </View>
        ) : null}
        {isLabel ? (
          <Text {...textProps} style={[textProps?.style, isTight && styles.hidden]}>
            {content}
          </Text>
        ) : (
          content
        )}
        {showsBusy ? <Spinner size="small" style={isTight ? styles.instead : styles.beside} /> : null}
      </Pressable>
    </Enclosing>
  )
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.75 },
  /** Lets the bar around it answer a press by saying what is missing. */
  off: { pointerEvents: 'none' },
  icon: { marginRight: 8 },
  hidden: { opacity: 0 },
  instead: { position: 'absolute' },
  beside: { marginLeft: 8 },
})
