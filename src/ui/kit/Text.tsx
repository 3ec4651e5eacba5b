import { type Ref, use } from 'react'
import {
  Platform,
  type StyleProp,
  StyleSheet,
  Text as SystemText,
  type TextProps as SystemTextProps,
  type TextStyle,
} from 'react-native'
import { spokenLabel } from './labels'
import { Enclosing, INSIDE_TEXT, useLook } from './look'
import type { TextVariant } from './textLook'

export type { TextVariant }

/** Flags choose face, colour, size, margin and alignment: `<Text semibold size14 black>`. `style` lies over them. */
export interface TextProps extends SystemTextProps, Partial<Record<TextVariant, boolean>> {
  style?: StyleProp<TextStyle>
  ref?: Ref<SystemText>
}

const HEADINGS = ['H1', 'H2', 'H3'] as const

/** In the browser a long word, an e-mail address for instance, would push its text out of the page. */
const WITHIN: TextStyle | false = Platform.OS === 'web' && { maxWidth: '100%' }

/** Room for the accents of the face, and an even rhythm where a text runs over several lines. */
const lineHeightOf = (fontSize: number) => Math.round(fontSize * (fontSize > 16 ? 1.35 : 1.5))

export function Text({ style, children, ...props }: TextProps) {
  const isSpan = use(Enclosing) === INSIDE_TEXT
  const look = useLook('Text', props)
  const flat = StyleSheet.flatten([!isSpan && WITHIN, look.style, style])
  if (flat.fontSize && !flat.lineHeight) flat.lineHeight = lineHeightOf(flat.fontSize)
  // Else a browser lets a long word push the text out of its row.
  if (flat.flex || flat.flexShrink) flat.minWidth ??= 0
  const level = isSpan ? 0 : HEADINGS.findIndex((flag) => props[flag]) + 1

  return (
    <SystemText
      allowFontScaling={false}
      {...(level > 0 && { role: 'heading', 'aria-level': level })}
      {...look.rest}
      accessibilityLabel={spokenLabel(props)}
      style={flat}
    >
      {typeof children === 'string' ? children : <Enclosing value={INSIDE_TEXT}>{children}</Enclosing>}
    </SystemText>
  )
}
