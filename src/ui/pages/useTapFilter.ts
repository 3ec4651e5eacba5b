import type { GestureResponderEvent, ViewProps } from 'react-native'
import { navigationRef } from '@/data/navigation/root'
import { isStrayTap } from '@/device/screen/strayTap'
import { useInsets } from '@/ui/kit/SafeArea'

/** Height of a page's header, and width of the corner with its back arrow. */
const HEADER_HEIGHT = 56

/** Returns the props of a view on Android that keeps stray taps from everything inside, popups included. */
export function useTapFilter(): ViewProps {
  const { top } = useInsets()
  const ignoresTap = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) => {
    const isInCorner = pageX < HEADER_HEIGHT && pageY < top + HEADER_HEIGHT
    const isBackArrow = isInCorner && navigationRef.isReady() && navigationRef.canGoBack()
    return isStrayTap({ pageX, pageY, at: timestamp, isBackArrow })
  }
  // Takes the tap away from the button under it.
  return { onStartShouldSetResponderCapture: ignoresTap }
}
