import { Animated, type ViewProps } from 'react-native'
import { useLoopAnimation } from '@/ui/motion/animation'
import type { ShimmerProps } from './Shimmer.types'

/** On Android an animation can't move SVG elements, so the whole skeleton fades in and out instead. */
export function ShimmerContainer({ style, ...props }: ViewProps) {
  const progress = useLoopAnimation(1500)
  const opacity = progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.5, 1] })
  return <Animated.View {...props} style={[style, { opacity }]} />
}

export const Shimmer = (_props: ShimmerProps) => null
