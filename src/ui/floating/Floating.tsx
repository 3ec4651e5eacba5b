import { LinearGradient } from 'expo-linear-gradient'
import { type ReactNode, useEffect, useState } from 'react'
import { type FocusEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { pauseReading, useReading } from '@/device/scrolling/reading'
import { FadeInOut } from '@/ui/motion/FadeInOut'
import { useIsInFront } from '@/ui/pages/useIsInFront'

interface FloatingProps {
  /** The page's colour, in which it ends above. */
  ground?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** So far above what floats the page begins to end. */
export const SOFT_END = 16

/** Beneath what floats the page ends softly: nothing is seen half covered. */
export const PageEnd = ({ colour }: { colour: string }) => (
  <LinearGradient colors={[`${colour}00`, colour, colour]} locations={[0, 0.2, 1]} style={styles.ground} />
)

/**
 * The place of whatever floats over a page. It makes way for whoever reads on, and is there again as they turn back. The
 * page leaves `FLOATING_ROOM` at its end; on Android what scrolls beneath needs `readingScroller`, which `Content` has.
 */
export function Floating({ ground, style, children }: FloatingProps) {
  const isReading = useReading()
  // The keyboard gets to it from the end of the page.
  const [isReached, setReached] = useState(false)
  const isInFront = useIsInFront()
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes to a page finds everything there
  useEffect(pauseReading, [isInFront])
  return (
    <FadeInOut visible={!isReading || isReached} duration={150} scale={false} style={[styles.place, style]}>
      {ground ? <PageEnd colour={ground} /> : null}
      <View
        onFocus={({ target }: FocusEvent) =>
          setReached(!!(target as unknown as Partial<Element>).matches?.(':focus-visible'))
        }
        onBlur={() => setReached(false)}
      >
        {children}
      </View>
    </FadeInOut>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  ground: { position: 'absolute', top: -SOFT_END, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
})
