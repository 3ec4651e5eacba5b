import { Animated, StyleSheet, View } from 'react-native'
import type { HeaderOptions, PageNavigation } from '@/ui/headers/AppHeader.types'
import { HeaderNews } from '@/ui/headers/HeaderNews'
import { useInsets } from '@/ui/kit/SafeArea'
import { appColors } from '@/ui/theme'

interface Props extends HeaderOptions {
  navigation: PageNavigation
  /** How far the picture beneath has scrolled away, from 0 to 1: the bar's own ground takes its place. */
  collapsed: Animated.AnimatedInterpolation<number>
}

export const BAR = 56

export function CollapsingBar({ collapsed, ...header }: Props) {
  const { top } = useInsets()
  // Quickly, and before the picture's title gets under the arrow.
  const appear = collapsed.interpolate({ inputRange: [0.55, 0.63], outputRange: [0, 1], extrapolate: 'clamp' })
  return (
    <View style={styles.over}>
      <Animated.View style={[styles.ground, { height: BAR + top, opacity: appear }]} />
      <HeaderNews {...header} />
    </View>
  )
}

const styles = StyleSheet.create({
  over: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 3, pointerEvents: 'box-none' },
  ground: { backgroundColor: appColors.collection.main, pointerEvents: 'none' },
})
