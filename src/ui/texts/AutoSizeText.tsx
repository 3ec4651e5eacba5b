import { useLayoutEffect, useRef } from 'react'
import type { Text as SystemText, TextStyle } from 'react-native'
import { sheetOf } from '@/ui/kit/look'
import { Text } from '@/ui/kit/Text'
import { type AutoSizeTextProps, SMALLEST } from './AutoSizeText.types'

export type { AutoSizeTextProps }

const lineHeightOf = (size: number) => Math.round(size * 1.35)

/** A word that is too long shrinks, too, before it is broken. */
const lookOf = (fontSize: number) =>
  sheetOf({ fontSize, lineHeight: lineHeightOf(fontSize), wordWrap: 'normal' } as TextStyle)

/** The smallest part of a point too wide, and the line ends in dots: whole numbers are too coarse here. */
function isCut(node: HTMLElement) {
  const text = document.createRange()
  text.selectNodeContents(node)
  const width = text.getBoundingClientRect?.().width ?? node.scrollWidth
  return node.scrollHeight > node.clientHeight + 1 || width > node.getBoundingClientRect().width
}

/** Whatever is written here makes the browser lay out the page anew: a text that fits is only looked at. */
function shrink(node: HTMLElement, fontSize: number, smallest: number) {
  const { style } = node
  if (style.overflowWrap) Object.assign(style, { fontSize: '', lineHeight: '', overflowWrap: '' })
  let size = fontSize
  while (size > smallest && isCut(node)) {
    size -= 0.5
    Object.assign(style, { fontSize: `${size}px`, lineHeight: `${lineHeightOf(size)}px`, overflowWrap: 'normal' })
  }
  if (size <= smallest) style.overflowWrap = 'break-word'
}

/** A text that shrinks until it fits its lines: the browser can't do so by itself, so the cut text is measured. */
export function AutoSizeText(given: AutoSizeTextProps) {
  const { fontSize, numberOfLines, smallest = SMALLEST, style, children, ...props } = given
  const text = useRef<SystemText>(null)
  const fittedTo = useRef(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text or another look needs a new measure
  useLayoutEffect(() => {
    const node = text.current as unknown as HTMLElement | null
    if (!node || !numberOfLines) return
    const shrinkAnew = () => {
      shrink(node, fontSize, smallest)
      fittedTo.current = node.offsetWidth
    }
    shrinkAnew()
    const room = new ResizeObserver(() => {
      // What changes a size may not do so while sizes are being told.
      if (node.offsetWidth !== fittedTo.current) setTimeout(shrinkAnew)
    })
    room.observe(node)
    return () => room.disconnect()
  }, [fontSize, numberOfLines, smallest, children, style])

  return (
    <Text {...props} ref={text} numberOfLines={numberOfLines || undefined} style={[style, lookOf(fontSize)]}>
      {children}
    </Text>
  )
}
