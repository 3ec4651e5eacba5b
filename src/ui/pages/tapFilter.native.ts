import type { GestureResponderEvent, ViewProps } from 'react-native'
import { navigationRef } from '@/data/navigation/root'
import { isStrayTap } from '@/device/screen/strayTap'
import { useInsets } from '@/ui/kit/SafeArea'

/** Height of a page's header, and width of the corner with its back arrow. */
const HEADER_HEIGHT = 56

/** Returns the props of a view that keeps stray taps from everything inside, popups included. */
export function useTapFilter(): ViewProps {
  const { top } = useInsets()
  const ignoresTap = ({ nativeEvent }: GestureResponderEvent) => {
    const isInCorner = nativeEvent.pageX < HEADER_HEIGHT && nativeEvent.pageY < top + HEADER_HEIGHT
    // A user who presses the back arrow twice wants to go back two pages.
    const isBackArrow = isInCorner && navigationRef.isReady() && navigationRef.canGoBack()
    return isStrayTap(nativeEvent, isBackArrow, nativeEvent.timestamp)
  }
  // Takes the tap away from the button under it.
  return { onStartShouldSetResponderCapture: ignoresTap }
}
