import { Link } from '@/device/apps/links'
import { Text, type TextProps } from '@/ui/kit/Text'
import { parseHtmlText, splitLinks } from '../rules'
import { COLORS, CONFIG } from './colors'

interface Props extends TextProps {
  text?: string
  isMyMessage?: boolean
}

/** A text whose links can be opened. */
export const MessageText = ({ text, isMyMessage, style, ...props }: Props) => (
  <Text
    medium
    size12
    {...props}
    style={[{ color: isMyMessage ? CONFIG.colorMyText : CONFIG.colorOpponentText }, style]}
  >
    {splitLinks(parseHtmlText(text)).map(({ text: piece, url }, index) =>
      url ? (
        <Text
          key={index}
          role="link"
          onPress={() => Link.url(url)}
          style={{ color: isMyMessage ? CONFIG.colorMyText : COLORS.link, textDecorationLine: 'underline' }}
        >
          {piece}
        </Text>
      ) : (
        piece
      ),
    )}
  </Text>
)
