import { startTransition, useEffect, useState } from 'react'
import { appStore, currentRouteAtom } from '@/data/atoms'
import { useAppSelector } from '@/data/store'
import { normalizeBoolean } from '@/helpers/params'

const isFocused = () => appStore.get(currentRouteAtom) === 'Landing'

/** Whether the home tab is the page on display, and whether its coach marks are over. */
export function useDashboardState() {
  const [isFocusedDashboard, setFocused] = useState(isFocused)
  useEffect(() => {
    // The page that opens over the home page comes first.
    const follow = () => startTransition(() => setFocused(isFocused))
    follow()
    return appStore.sub(currentRouteAtom, follow)
  }, [])
  const hasCoachmarkShowed = useAppSelector(({ userFlow }) => normalizeBoolean(userFlow.isShowWalkthroughHome))
  return { isFocusedDashboard, hasCoachmarkShowed }
}
