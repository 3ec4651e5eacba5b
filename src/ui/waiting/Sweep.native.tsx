import { Animated, Easing } from 'react-native'
import { G, Rect } from 'react-native-svg'
import { useLoop } from '@/ui/motion/animation'
import type { SweepProps } from './Sweep.types'

const MovingG = Animated.createAnimatedComponent(G)

/** A band of light that runs from left to right. */
export function Sweep({ width, height, fill }: SweepProps) {
  const run = useLoop(1500, Easing.linear)
  const translateX = run.interpolate({ inputRange: [0, 1], outputRange: [-width, width] })
  // Vector elements take a style, though their types don't say so.
  const moving = { style: { transform: [{ translateX }] } } as object
  return (
    <MovingG {...moving}>
      <Rect width={width} height={height} fill={fill} />
    </MovingG>
  )
}
