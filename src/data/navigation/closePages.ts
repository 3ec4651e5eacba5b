import { CommonActions, type NavigationState } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import type { ScreenNavigation } from './feature'

type Route = Pick<NavigationState['routes'][number], 'name' | 'params'>

/**
 * Closes the pages that are over, wherever they lie, and opens `next` on top where there is one. Nothing happens where
 * none of them is open.
 */
export function closePages(navigation: ScreenNavigation, isOver: (route: Route) => boolean, next?: Route): void {
  if (!navigation.getState().routes.some(isOver)) return
  navigation.dispatch((state) => {
    const routes: object[] = [...state.routes.filter((route) => !isOver(route)), ...(next ? [next] : [])]
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as NavigationState)
  })
}

/** The same for a page that says what the others were open for: that something is paid, for instance. */
export function useClosedPages(navigation: ScreenNavigation, isOver: (route: Route) => boolean): void {
  const close = useEffectEvent(() => closePages(navigation, isOver))
  useEffect(() => close(), [])
}
