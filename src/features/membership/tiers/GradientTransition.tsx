import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { useShowAnimation } from '@/ui/motion/animation'
import type { TierGradient } from '../rules/tiers'

const DURATION = 400

/** The background of a whole page. When the colours change, the new gradient fades in over the previous one. */
export function GradientTransition({ colors }: { colors: TierGradient }) {
  const [gradients, setGradients] = useState({ colors, previousColors: colors })
  if (gradients.colors !== colors) setGradients({ colors, previousColors: gradients.colors })
  return (
    <View style={styles.fill}>
      <Gradient colors={gradients.previousColors} />
      <FadingInGradient key={colors[0]} colors={colors} />
    </View>
  )
}

const Gradient = ({ colors }: { colors: TierGradient }) => <LinearGradient colors={colors} style={styles.fill} />

const FadingInGradient = ({ colors }: { colors: TierGradient }) => (
  <Animated.View style={[styles.fill, { opacity: useShowAnimation(true, DURATION) }]}>
    <Gradient colors={colors} />
  </Animated.View>
)

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
