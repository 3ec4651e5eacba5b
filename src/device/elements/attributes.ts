import type { ReactNode } from 'react'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import AccessibilityUtil from 'react-native-web/dist/modules/AccessibilityUtil'

export interface ElementProps {
  role?: string
  accessibilityRole?: string
  tabIndex?: number
  pointerEvents?: 'auto' | 'box-none' | 'box-only' | 'none'
  style?: unknown
  children?: ReactNode
  [name: string]: unknown
}

const same = (...names: string[]) => names.map((name) => [name, name])

/** What the document calls the props of most elements; '' where they mean nothing to it, or are seen to apart. */
const NAMES: Record<string, string | undefined> = Object.fromEntries([
  ...same('children', 'id', 'inert', 'tabIndex'),
  ...same('aria-busy', 'aria-checked', 'aria-current', 'aria-describedby', 'aria-expanded', 'aria-label'),
  ...same('aria-labelledby', 'aria-level', 'aria-live', 'aria-modal', 'aria-pressed', 'aria-selected'),
  ...same('aria-valuemax', 'aria-valuemin', 'aria-valuenow', 'aria-valuetext'),
  ['accessibilityLabel', 'aria-label'],
  ['nativeID', 'id'],
  ['testID', 'data-testid'],
  ...['role', 'accessibilityRole', 'aria-hidden', 'style', 'pointerEvents'].map((name) => [name, '']),
  ...['accessible', 'allowFontScaling', 'hitSlop', 'android_ripple', 'collapsable'].map((name) => [name, '']),
  ...['numberOfLines', 'selectable'].map((name) => [name, '']),
])

/** Roles that the keyboard reaches, where the document has no element of its own for them. */
const REACHED = new Set(['checkbox', 'link', 'radio', 'switch', 'textbox'])

const touches = StyleSheet.create({
  auto: { pointerEvents: 'auto' },
  'box-none': { pointerEvents: 'box-none' },
  'box-only': { pointerEvents: 'box-only' },
  none: { pointerEvents: 'none' },
})

/** The look that every box starts from. */
export const { view$raw } = StyleSheet.create({
  view$raw: {
    alignContent: 'flex-start',
    alignItems: 'stretch',
    backgroundColor: 'transparent',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'flex',
    flexBasis: 'auto',
    flexDirection: 'column',
    flexShrink: 0,
    listStyle: 'none',
    margin: 0,
    minHeight: 0,
    minWidth: 0,
    padding: 0,
    position: 'relative',
    textDecoration: 'none',
    zIndex: 0,
  },
})

/** The element for these props, or nothing where one of them asks for more than a plain element does. */
export function elementOf(plain: string, props: ElementProps, look: unknown[]) {
  const attributes: Record<string, unknown> = {}
  for (const name in props) {
    const known = NAMES[name]
    // Whatever its value: an element that changed its kind later would lose the state of all that it holds.
    if (known === undefined) return null
    if (known && props[name] != null) attributes[known] = props[name]
  }
  if (props['aria-hidden'] === true) attributes['aria-hidden'] = true
  let tag = plain
  if (props.role || props.accessibilityRole) {
    tag = AccessibilityUtil.propsToAccessibilityComponent(props) ?? plain
    const role = AccessibilityUtil.propsToAriaRole(props)
    if (role) attributes.role = role === 'none' ? 'presentation' : role
    if (REACHED.has(role)) attributes.tabIndex ??= 0
    if (tag === 'button') attributes.type = 'button'
  }
  if (props.pointerEvents) look.push(touches[props.pointerEvents])
  const [className, style] = StyleSheet(look, { writingDirection: 'ltr' })
  attributes.className = className
  if (style) attributes.style = style
  return { tag, attributes }
}
