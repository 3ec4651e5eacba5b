export interface ScrollState {
  offset: number
  visible: number
  content: number
}

/**
 * Whether the end of a text is visible, give or take 10 points. True at once for a text that fits without scrolling.
 */
export const isAtBottom = ({ offset, visible, content }: ScrollState) => offset + visible >= content - 10
