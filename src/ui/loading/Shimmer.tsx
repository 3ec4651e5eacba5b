import { StyleSheet, type ViewStyle } from 'react-native'
import { Rect } from 'react-native-svg'
import type { ShimmerProps } from './Shimmer.types'

export { View as ShimmerContainer } from 'react-native'

/** A band of light that moves from left to right. It is a CSS animation, which keeps running while the app is busy. */
export const Shimmer = ({ width, height, fill }: ShimmerProps) => (
  <Rect width={width} height={height} fill={fill} {...shimmerStyle} />
)

const styles = StyleSheet.create({
  run: {
    animationKeyframes: [{ from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } }],
    animationDuration: '1500ms',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
})

// SVG elements accept `style`, though their types don't say so.
const shimmerStyle = { style: styles.run } as object
