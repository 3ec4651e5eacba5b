import { useState } from 'react'
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'

interface Heights {
  max: number
  min: number
  /** How far pulling the page down stretches the header. */
  extra: number
}

/** A header that shrinks as the page scrolls: every value of it follows the scroll offset over the same three points. */
export function useCollapse({ max, min, extra }: Heights) {
  const [offset] = useState(() => new Animated.Value(0))
  const distance = Math.max(1, max - min)
  const follow = (pulled: number, atRest: number, collapsed: number) =>
    offset.interpolate({
      inputRange: [-extra, 0, distance],
      outputRange: [pulled, atRest, collapsed],
      extrapolate: 'clamp',
    })
  return {
    follow,
    height: follow(max + extra, max, min),
    shift: follow(0, 0, -50),
    fadeIn: follow(0, 0, 1),
    /** Only when little of the header is left. */
    appear: offset.interpolate({
      inputRange: [distance * 0.6, distance],
      outputRange: [0, 1],
      extrapolate: 'clamp',
    }),
    fadeOut: follow(1, 1, 0),
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: false }) as (
      event: NativeSyntheticEvent<NativeScrollEvent>,
    ) => void,
  }
}
