import { startTransition, useEffect, useState } from 'react'
import { appStore, currentRouteAtom } from '@/data/atoms'
import { useAppSelector } from '@/data/store'
import { normalizeBoolean } from '@/helpers/params'

/** As it is at this moment: what is drawn may lag behind while the page is busy. */
export const isFocusedDashboard = () => appStore.get(currentRouteAtom) === 'Landing'

/** Whether the home tab is the page on display, and whether its coach marks are over. */
export function useDashboardState() {
  const [isFocused, setFocused] = useState(isFocusedDashboard)
  useEffect(() => {
    // The page that opens over the home page comes first.
    const follow = () => startTransition(() => setFocused(isFocusedDashboard))
    follow()
    return appStore.sub(currentRouteAtom, follow)
  }, [])
  const hasCoachmarkShowed = useAppSelector(({ userFlow }) => normalizeBoolean(userFlow.isShowWalkthroughHome))
  return { isFocusedDashboard: isFocused, hasCoachmarkShowed }
}
