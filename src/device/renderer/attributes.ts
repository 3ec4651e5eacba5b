import type { ReactNode, Ref } from 'react'
import StyleSheet from 'react-native-web/dist/exports/StyleSheet'
import UIManager from 'react-native-web/dist/exports/UIManager'
import AccessibilityUtil from 'react-native-web/dist/modules/AccessibilityUtil'

export interface ElementProps {
  role?: string
  accessibilityRole?: string
  tabIndex?: number
  pointerEvents?: 'auto' | 'box-none' | 'box-only' | 'none'
  style?: unknown
  ref?: Ref<HTMLElement>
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
  ...['ref', 'role', 'accessibilityRole', 'aria-hidden', 'style', 'pointerEvents'].map((name) => [name, '']),
  ...['accessible', 'allowFontScaling', 'hitSlop', 'android_ripple', 'collapsable'].map((name) => [name, '']),
  ...['numberOfLines', 'selectable'].map((name) => [name, '']),
])

const refs = new WeakMap<object, (element: HTMLElement | null) => unknown>()

/** Whoever refers to an element may measure it. */
function measurable(ref: NonNullable<Ref<HTMLElement>>) {
  const attach = (element: HTMLElement | null) => {
    if (element)
      Object.assign(element, {
        measure: UIManager.measure.bind(null, element),
        measureInWindow: UIManager.measureInWindow.bind(null, element),
        measureLayout: (from: HTMLElement, done: () => void, failed: () => void) =>
          UIManager.measureLayout(element, from, failed, done),
      })
    if (typeof ref === 'function') return ref(element)
    ref.current = element
  }
  const known = refs.get(ref) ?? attach
  refs.set(ref, known)
  return known
}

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

interface Step {
  next: WeakMap<object, Step>
  classes?: string
}

const start: Step = { next: new WeakMap() }

/** Follows the sheets in the order in which they lie over one another, as far as they have been met before. */
function follow(step: Step | undefined, look: unknown, grow: boolean): Step | undefined {
  if (!step || !look) return step
  if (Array.isArray(look)) {
    let last: Step | undefined = step
    for (const part of look) last = follow(last, part, grow)
    return last
  }
  const known = step.next.get(look)
  if (known || !grow) return known
  const made: Step = { next: new WeakMap() }
  step.next.set(look, made)
  return made
}

/** Puts looks together as the library does, which works each one out anew. Most consist of the same few sheets. */
function apply(look: unknown[]): [classes: string, style?: object | null] {
  const known = follow(start, look, false)?.classes
  if (known !== undefined) return [known]
  const result = StyleSheet(look, { writingDirection: 'ltr' })
  const last = result[1] ? undefined : follow(start, look, true)
  if (last) last.classes = result[0]
  return result
}

/** The element for these props, or nothing where one of them asks for more than a plain element does. */
export function elementOf(plain: string, props: ElementProps, look: unknown[]) {
  const attributes: Record<string, unknown> = {}
  for (const name in props) {
    const known = NAMES[name]
    // Whatever its value: an element that changed its kind later would lose the state of all that it holds.
    if (known === undefined) return null
    if (known && props[name] != null) attributes[known] = props[name]
  }
  if (props.ref) attributes.ref = measurable(props.ref)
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
  const [className, style] = apply(look)
  attributes.className = className
  if (style) attributes.style = style
  return { tag, attributes }
}
