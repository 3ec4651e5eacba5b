import { startTransition, useEffect, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { useDashboardState } from '@/data/hooks/useDashboardState'
import { whenIdle } from '@/device/system/idle'
import { appMetrics } from '@/ui/theme'

/** These fill the first screen. */
const FIRST = 5
/** Nobody should reach the end of what is built. */
const AHEAD = 2 * appMetrics.windowHeight

/**
 * How many sections of the home page are built: those of the first screen at once, the others, one by one, while nothing
 * else happens, or as soon as somebody scrolls towards them.
 */
export function useSectionsAhead(count: number) {
  const { isFocusedDashboard } = useDashboardState()
  const [built, setBuilt] = useState(FIRST)
  useEffect(() => {
    if (!isFocusedDashboard || built >= count) return
    return whenIdle(() => startTransition(() => setBuilt(built + 1)), 'page')
  }, [isFocusedDashboard, built, count])

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isNear = nativeEvent.contentOffset.y + AHEAD > nativeEvent.contentSize.height
    if (built < count && isNear) startTransition(() => setBuilt(built + 1))
  }
  return { built, onScroll }
}
