import { Text } from '@/ui/kit/Text'
import { type AutoSizeTextProps, MIN_FONT_SIZE } from './AutoSizeText.types'

export type { AutoSizeTextProps }

/** A text that shrinks until it fits its lines. */
export function AutoSizeText({
  fontSize,
  numberOfLines,
  minFontSize = MIN_FONT_SIZE,
  style,
  ...props
}: AutoSizeTextProps) {
  return (
    <Text
      {...props}
      numberOfLines={numberOfLines || undefined}
      adjustsFontSizeToFit={!!numberOfLines}
      minimumFontScale={Math.min(1, minFontSize / fontSize)}
      style={[{ fontSize }, style]}
    />
  )
}
