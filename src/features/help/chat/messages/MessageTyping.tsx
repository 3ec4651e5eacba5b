import { useEffect, useState } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import { appMetrics } from '@/ui/theme'
import { CONFIG } from './colors'

const CYCLE_DURATION = 1200

export function MessageTyping() {
  const [phase] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web'
    const motion = Animated.loop(
      Animated.timing(phase, { toValue: 1, duration: CYCLE_DURATION, useNativeDriver, isInteraction: false }),
    )
    motion.start()
    return () => motion.stop()
  }, [phase])
  return (
    <View accessibilityLabel="Mengetik..." style={styles.bubble}>
      {[0, 1, 2].map((dot) => {
        const start = dot * 0.15
        const translateY = phase.interpolate({
          inputRange: [start, start + 0.15, start + 0.3, 1],
          outputRange: [0, -5, 0, 0],
          extrapolate: 'clamp',
        })
        return <Animated.View key={dot} style={[styles.dot, { transform: [{ translateY }] }]} />
      })}
    </View>
  )
}

const { gutter } = appMetrics

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 70,
    height: 36,
    marginVertical: 6,
    marginLeft: gutter.base + 35 + gutter.small,
    borderRadius: 16,
    borderTopLeftRadius: 0,
    backgroundColor: CONFIG.backgroundBubbleLeft,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: CONFIG.backgroundBubbleRight },
})
