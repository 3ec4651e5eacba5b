import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'

const SHIFT = 28
const TIME = 200

/** In the browser a new page comes in from the right by itself; on a phone the system moves it. */
export function Entrance({ children }: { children: ReactNode }) {
  const [shown] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(shown, {
      toValue: 1,
      duration: TIME,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start()
  }, [shown])
  const translateX = shown.interpolate({ inputRange: [0, 1], outputRange: [SHIFT, 0] })
  return <Animated.View style={{ flex: 1, opacity: shown, transform: [{ translateX }] }}>{children}</Animated.View>
}
