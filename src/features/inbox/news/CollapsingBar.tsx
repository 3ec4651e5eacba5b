import { Animated, StyleSheet, View } from 'react-native'
import type { HeaderOptions, PageNavigation } from '@/ui/AppHeader.types'
import { HeaderNews } from '@/ui/HeaderNews'
import { useInsets } from '@/ui/kit/SafeArea'
import { appColors } from '@/ui/theme'

interface Props extends HeaderOptions {
  navigation: PageNavigation
  /** Of the bar's own ground, which takes the place of the picture that has scrolled away. */
  opacity: Animated.AnimatedInterpolation<number>
}

export const BAR = 56

export function CollapsingBar({ opacity, ...header }: Props) {
  const { top } = useInsets()
  // Late, else its red would mix with the picture beneath.
  const appear = opacity.interpolate({ inputRange: [0.75, 1], outputRange: [0, 1], extrapolate: 'clamp' })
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
