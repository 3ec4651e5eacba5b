import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/kit/Text'
import { appColors, appMetrics } from '@/ui/theme'

interface Props {
  text?: string
  /** Hasn't happened yet. */
  isAwaited?: boolean
  /** Of what hasn't happened yet. */
  awaitedColor?: string
  /** What comes next; nothing after the last line. */
  next?: 'reached' | 'awaited'
  /** What can be done about it. */
  children?: ReactNode
}

/** One thing that happened, joined by a thread to what came after it. */
export const TimelineLine = ({ text, isAwaited, awaitedColor = newGray, next, children }: Props) => (
  <View style={[styles.line, !next && styles.last]}>
    {next ? <View style={[styles.thread, { backgroundColor: next === 'awaited' ? newGray : orange_v2 }]} /> : null}
    <View style={[styles.dot, { backgroundColor: isAwaited ? awaitedColor : orange }]} />
    <View style={styles.column}>
      <Text regular size13 style={{ color: isAwaited ? awaitedColor : black }}>
        {text}
      </Text>
      {children}
    </View>
  </View>
)

const { black, newGray, orange, orange_v2 } = appColors.collection
const DOT = 8
/** Of the text's first line. */
const MIDDLE = 10

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12, paddingBottom: appMetrics.gutter.base },
  last: { paddingBottom: 0 },
  thread: { position: 'absolute', top: MIDDLE, bottom: -MIDDLE, left: DOT / 2 - 0.5, width: 1 },
  dot: { width: DOT, height: DOT, marginTop: MIDDLE - DOT / 2, borderRadius: DOT / 2 },
  column: { flex: 1, gap: appMetrics.gutter.extraSmall },
})
