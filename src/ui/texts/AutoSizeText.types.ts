import type { TextProps } from '@/ui/kit/Text'

export interface AutoSizeTextProps extends TextProps {
  /** The size that it starts from. */
  fontSize: number
  /** It shrinks until it takes no more lines than these; 0 or none: it keeps its size. */
  numberOfLines?: number
  /** Down to this size; what is too long even then ends in dots. */
  smallest?: number
}

/** Smaller than this nobody can read. */
export const SMALLEST = 7
