import { useLayoutEffect, useRef, useState } from 'react'
import type { Text as SystemText } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { type AutoSizeTextProps, SMALLEST } from './AutoSizeText.types'

export type { AutoSizeTextProps }

/** The smallest part of a point too wide, and the line ends in dots: whole numbers are too coarse here. */
function isCut(node: HTMLElement) {
  const text = document.createRange()
  text.selectNodeContents(node)
  const width = text.getBoundingClientRect?.().width ?? node.scrollWidth
  return node.scrollHeight > node.clientHeight + 1 || width > node.getBoundingClientRect().width
}

/** A text that shrinks until it fits its lines: the browser can't do so by itself, so the cut text is measured. */
export function AutoSizeText({ fontSize, numberOfLines, style, children, ...props }: AutoSizeTextProps) {
  const text = useRef<SystemText>(null)
  const [width, setWidth] = useState(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text or another width needs a new measure
  useLayoutEffect(() => {
    const node = text.current as unknown as HTMLElement | null
    if (!node || !numberOfLines) return
    const draw = (size: number) => {
      node.style.fontSize = `${size}px`
      node.style.lineHeight = `${Math.round(size * 1.35)}px`
    }
    // A word that is too long shrinks, too, before it is broken.
    node.style.overflowWrap = 'normal'
    let size = fontSize
    draw(size)
    while (size > SMALLEST && isCut(node)) {
      size -= 0.5
      draw(size)
    }
    node.style.overflowWrap = ''
  }, [fontSize, numberOfLines, children, width, style])

  return (
    <Text
      {...props}
      ref={text}
      numberOfLines={numberOfLines || undefined}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={[{ fontSize }, style]}
    >
      {children}
    </Text>
  )
}
