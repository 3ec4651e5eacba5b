import { useEffect, useId, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg'
import { Text } from '@/ui/kit/Text'

interface CircularGradientProgressProps {
  size?: number
  strokeWidth?: number
  /** The filled share, 0 to 100. */
  percentBar: number
  gradientColors?: string[]
  backgroundColor?: string
  duration?: number
  showText?: boolean
}

/** Returns the percentage to draw, which moves gradually to each new target. The first target shows immediately. */
function useAnimatedPercentage(target: number, duration: number) {
  const [value] = useState(() => new Animated.Value(target))
  const [percentage, setPercentage] = useState(target)
  useEffect(() => {
    const listener = value.addListener(({ value: current }) => setPercentage(current))
    return () => value.removeListener(listener)
  }, [value])
  useEffect(() => {
    const animation = Animated.timing(value, { toValue: target, duration, useNativeDriver: false })
    animation.start()
    return () => animation.stop()
  }, [value, target, duration])
  return percentage
}

/** A ring that fills clockwise from the top. */
export function CircularGradientProgress({
  size = 100,
  strokeWidth = 10,
  percentBar,
  gradientColors = ['#ff0000', '#ff9900'],
  backgroundColor = '#ddd',
  duration = 800,
  showText = true,
}: CircularGradientProgressProps) {
  const id = useId().replace(/\W/g, '')
  const percentage = useAnimatedPercentage(Math.min(100, Math.max(0, percentBar || 0)), duration)
  const radius = (size - strokeWidth) / 2
  const circumference = 2 * Math.PI * radius
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' }
  return (
    <View
      role="progressbar"
      aria-label="Progres"
      aria-valuenow={Math.round(percentage)}
      style={[styles.box, { width: size, height: size }]}
    >
      <Svg width={size} height={size}>
        <Defs>
          <LinearGradient id={id} x1="0%" y1="0%" x2="100%" y2="0%">
            {gradientColors.map((colour, index) => {
              const offset = `${(index / (gradientColors.length - 1)) * 100}%`
              return <Stop key={offset} offset={offset} stopColor={colour} />
            })}
          </LinearGradient>
        </Defs>
        <Circle {...ring} stroke={backgroundColor} />
        {percentage > 0 ? (
          <Circle
            {...ring}
            stroke={`url(#${id})`}
            strokeDasharray={circumference}
            strokeDashoffset={circumference * (1 - percentage / 100)}
            strokeLinecap="round"
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        ) : null}
      </Svg>
      {showText ? (
        <Text bold size16 black style={styles.label}>
          {Math.round(percentage)}%
        </Text>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  label: { position: 'absolute' },
})
