import { type Insets, Platform } from 'react-native'

/** Replaces `hitSlop`, which React Native for the web ignores, by an invisible element around a small button. */
export function WebHitSlop({ slop }: { slop?: Insets | number | null }) {
  if (Platform.OS !== 'web' || !slop) return null
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop
  return <div aria-hidden style={{ position: 'absolute', inset: `${-top}px ${-right}px ${-bottom}px ${-left}px` }} />
}
