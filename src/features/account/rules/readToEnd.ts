export interface ScrollState {
  offset: number
  visible: number
  content: number
}

/** The last few points of a text count as its end; a text that fits is read at a glance. */
export const isAtBottom = ({ offset, visible, content }: ScrollState) => offset + visible >= content - 10
