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
function useSweep(target: number, duration: number) {
  const [value] = useState(() => new Animated.Value(target))
  const [share, setShare] = useState(target)
  useEffect(() => {
    const listener = value.addListener(({ value: now }) => setShare(now))
    return () => value.removeListener(listener)
  }, [value])
  useEffect(() => {
    const run = Animated.timing(value, { toValue: target, duration, useNativeDriver: false })
    run.start()
    return () => run.stop()
  }, [value, target, duration])
  return share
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
  const share = useSweep(Math.min(100, Math.max(0, percentBar || 0)), duration)
  const radius = (size - strokeWidth) / 2
  const length = 2 * Math.PI * radius
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' }
  return (
    <View
      role="progressbar"
      aria-label="Progres"
      aria-valuenow={Math.round(share)}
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
        {share > 0 ? (
          <Circle
            {...ring}
            stroke={`url(#${id})`}
            strokeDasharray={length}
            strokeDashoffset={length * (1 - share / 100)}
            strokeLinecap="round"
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        ) : null}
      </Svg>
      {showText ? (
        <Text bold size16 black style={styles.label}>
          {Math.round(share)}%
        </Text>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  label: { position: 'absolute' },
})
