import { useEffect, useState } from 'react'
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Link } from '@/device/apps/links'
import { cleanTagHtml } from '@/helpers/texts'
import { baseLook, partLook, type TagLooks } from '@/ui/html/looks'
import type { HtmlTagRenderer } from '@/ui/html/Markup'
import { Text } from '@/ui/kit/Text'
import { ahead, useAhead } from '@/ui/waiting/ahead'

export type { HtmlTagRenderer }

const markup = ahead(() => import('@/ui/html/Markup'))

interface HtmlRenderProps {
  html?: string | null
  /** Only addresses of the web, of mail and of telephones get here. Without it the link opens outside the app. */
  onLinkPress?: (event: GestureResponderEvent, address: string) => void
  customFontStyle?: StyleProp<TextStyle>
  /** Lies over `customFontStyle`. */
  style?: StyleProp<TextStyle>
  /** More about the look of single tags. */
  tagsStyles?: TagLooks
  /** Draw single tags in another way: `{ img: (tag, drawDefault) => ... }`. */
  renderers?: Record<string, HtmlTagRenderer | undefined>
}

/** Draws markup that comes from outside: a short list of tags, no scripts, no frames. */
export function HtmlRender({
  html,
  onLinkPress = (_event, address) => Link.url(address),
  customFontStyle,
  style,
  tagsStyles = {},
  renderers = {},
}: HtmlRenderProps) {
  const Markup = useAhead(markup)?.default
  const { text, box } = partLook(StyleSheet.flatten([baseLook, customFontStyle, style]))
  return (
    <View style={box as ViewStyle}>
      {Markup ? (
        <Markup html={html ?? ''} look={text} looks={tagsStyles} renderers={renderers} onLinkPress={onLinkPress} />
      ) : (
        <BareText html={html} style={text} />
      )}
    </View>
  )
}

/** So long a text with headings, lists or tables waits for its renderer, before it shows without them. */
const WAIT = 1500

/** Stands in until the renderer has loaded, or where it can't be had. */
function BareText({ html, style }: Pick<HtmlRenderProps, 'html' | 'style'>) {
  const [isShown, setShown] = useState(() => !/<(h[1-6]|li|table)\b/i.test(html ?? ''))
  useEffect(() => {
    const patience = setTimeout(setShown, WAIT, true)
    return () => clearTimeout(patience)
  }, [])
  return isShown ? <Text style={style}>{cleanTagHtml(html)}</Text> : null
}
