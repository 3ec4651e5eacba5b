import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DialogProps } from './Dialog.types'

const FOCUSABLE =
  'a[href], button:not([disabled]), input:not([disabled]), textarea:not([disabled]), select:not([disabled]), [tabindex]:not([tabindex="-1"])'

/** Open dialogs, the newest last: only that one answers the keyboard. */
const open: HTMLElement[] = []

/** False under a screen that lies over this one. */
const isDrawn = (node: HTMLElement) => node.checkVisibility?.() ?? true
const top = () => open.findLast(isDrawn)

/** A layer over its parent that keeps the keyboard's focus and hands it back when it goes. */
export function Dialog({ label, onEscape, style, children }: DialogProps) {
  const box = useRef<View>(null)

  const pressed = useEffectEvent((event: KeyboardEvent, node: HTMLElement) => {
    if (top() !== node) return
    // A window of the platform's own may lie over this one.
    const around = document.activeElement?.closest<HTMLElement>('[aria-modal="true"]')
    if (around && !open.includes(around)) return
    if (event.key === 'Escape' && onEscape) {
      event.preventDefault()
      onEscape()
    }
    if (event.key === 'Tab') keepInside(event, node)
    readOn(event, node)
  })

  useEffect(() => {
    const node = box.current as unknown as HTMLElement
    const before = document.activeElement
    const listen = (event: KeyboardEvent) => pressed(event, node)
    open.push(node)
    if (!node.contains(before)) node.focus({ preventScroll: true })
    // Text fields keep their keys from whoever listens later.
    document.addEventListener('keydown', listen, true)
    return () => {
      document.removeEventListener('keydown', listen, true)
      open.splice(open.indexOf(node), 1)
      const left = document.activeElement
      if (before instanceof HTMLElement && (left === document.body || node.contains(left))) {
        before.focus({ preventScroll: true })
      }
    }
  }, [])

  return (
    <View ref={box} role="dialog" aria-modal aria-label={label} tabIndex={-1} style={[styles.layer, style]}>
      {children}
    </View>
  )
}

function keepInside(event: KeyboardEvent, node: HTMLElement) {
  const stops = [...node.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(isDrawn)
  const at = document.activeElement
  const edge = event.shiftKey ? stops[0] : stops.at(-1)
  if (at !== edge && at !== node && node.contains(at)) return
  event.preventDefault()
  const next = event.shiftKey ? stops.at(-1) : stops[0]
  ;(next ?? node).focus()
}

/** How far a key moves a long text, in heights of its window. */
const STEPS: Record<string, number | undefined> = { ArrowUp: -0.1, ArrowDown: 0.1, PageUp: -0.9, PageDown: 0.9 }

/** A browser scrolls only around what holds the focus, and that is a button below the text. */
function readOn({ key }: KeyboardEvent, node: HTMLElement) {
  const step = STEPS[key]
  const at = document.activeElement
  if (!step || !at?.matches('button, [role=dialog]')) return
  const text = [...node.querySelectorAll('*')].find(
    (part) => part.scrollHeight > part.clientHeight && getComputedStyle(part).overflowY === 'auto',
  )
  if (!text?.contains(at)) text?.scrollBy(0, step * text.clientHeight)
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, outlineStyle: 'solid', outlineWidth: 0 },
})
