import { Animated, Easing, StyleSheet, View } from 'react-native'
import { useLoopAnimation } from '@/ui/motion/animation'
import { appColors, appMetrics } from '@/ui/theme'

interface LoadingBarProps {
  width?: number
  visible?: boolean
}

/** A thin strip in which a light segment runs from left to right. */
export function LoadingBar({ width = appMetrics.screenWidth, visible = false }: LoadingBarProps) {
  const progress = useLoopAnimation(1400, Easing.inOut(Easing.quad), false)
  const left = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, width] })
  const length = visible ? progress.interpolate({ inputRange: [0, 1], outputRange: [width / 2, width] }) : 0
  return (
    <View testID="loadingBar_id_q7m2x9ka" style={[styles.strip, { width }]}>
      <Animated.View style={[styles.segment, { left, width: length }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { height: 1, overflow: 'hidden', backgroundColor: appColors.collection.main },
  segment: { position: 'absolute', height: 1, backgroundColor: appColors.collection.white },
})
