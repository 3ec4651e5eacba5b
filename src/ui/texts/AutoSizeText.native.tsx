import { Text } from '@/ui/kit/Text'
import { type AutoSizeTextProps, SMALLEST } from './AutoSizeText.types'

export type { AutoSizeTextProps }

/** A text that shrinks until it fits its lines. */
export function AutoSizeText({ fontSize, numberOfLines, smallest = SMALLEST, style, ...props }: AutoSizeTextProps) {
  return (
    <Text
      {...props}
      numberOfLines={numberOfLines || undefined}
      adjustsFontSizeToFit={!!numberOfLines}
      minimumFontScale={Math.min(1, smallest / fontSize)}
      style={[{ fontSize }, style]}
    />
  )
}
