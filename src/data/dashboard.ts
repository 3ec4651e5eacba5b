import { useAtomValue } from 'jotai'
import { currentRouteAtom } from '@/data/atoms'
import { useAppSelector } from '@/data/store'
import { normalizeBoolean } from '@/helpers/params'

/** Whether the home tab is the page on display, and whether its coach marks are over. */
export function useDashboardState() {
  const isFocusedDashboard = useAtomValue(currentRouteAtom) === 'Landing'
  const hasCoachmarkShowed = useAppSelector(({ userFlow }) => normalizeBoolean(userFlow.isShowWalkthroughHome))
  return { isFocusedDashboard, hasCoachmarkShowed }
}
