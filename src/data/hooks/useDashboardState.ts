import { atom, useAtomValue } from 'jotai'
import { currentRouteAtom } from '@/data/atoms'
import { useAppSelector } from '@/data/store'
import { normalizeBoolean } from '@/helpers/params'

/** Says the same of all other pages, so that the home page beneath isn't drawn anew with each of them. */
const isFocusedAtom = atom((get) => get(currentRouteAtom) === 'Landing')

/** Whether the home tab is the page on display, and whether its coach marks are over. */
export function useDashboardState() {
  const isFocusedDashboard = useAtomValue(isFocusedAtom)
  const hasCoachmarkShowed = useAppSelector(({ userFlow }) => normalizeBoolean(userFlow.isShowWalkthroughHome))
  return { isFocusedDashboard, hasCoachmarkShowed }
}
