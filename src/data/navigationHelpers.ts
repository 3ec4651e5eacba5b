import { CommonActions, type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native'
import type { OpenPage, ParamsFor, RouteName } from '@/data/navigation/params'
import { RootNavigation } from '@/data/navigation/root'
import { NavType } from '@/helpers/enums'

/** The navigation object of a screen. Without one the navigation goes to the root. */
export type Navigator = { dispatch(action: NavigationAction): void } | null | undefined

export type NavTarget<Name extends RouteName = RouteName> = {
  /** A route, or a whole stack of them with the first at the bottom. */
  nextPage?: Name | readonly [...RouteName[], Name]
  navType: NavType
  /** How many screens `BACK` leaves. */
  customIndex?: number
} & (undefined extends ParamsFor<Name> ? { nextParams?: ParamsFor<Name> } : { nextParams: ParamsFor<Name> })

const go = (navigation: Navigator, action: NavigationAction) =>
  navigation ? navigation.dispatch(action) : RootNavigation.navigateDispatch(action)

/**
 * Goes where a target says that somebody else has chosen, or puts other pages in place of the open ones. Whoever just
 * opens a page calls `navigation.navigate`.
 */
export function customNavigate<Name extends RouteName>(navigation: Navigator, target: NavTarget<Name>): void {
  const { navType, nextParams = {}, customIndex = 0 } = target
  if (navType === NavType.BACK) {
    go(navigation, customIndex > 0 ? StackActions.pop(customIndex) : CommonActions.goBack())
    return
  }
  const pages = typeof target.nextPage === 'string' ? [target.nextPage] : (target.nextPage ?? [])
  const name = pages[pages.length - 1]
  if (!name) return
  if (navType === NavType.ADD) go(navigation, CommonActions.navigate(name, nextParams))
  if (navType === NavType.REPLACE) go(navigation, StackActions.replace(name, nextParams))
  if (navType === NavType.RESET) {
    const routes = pages.map((page, index) => ({ name: page, params: index === pages.length - 1 ? nextParams : {} }))
    go(navigation, CommonActions.reset({ index: customIndex, routes }))
  }
}

/** Opens pages over the one that asks. */
export const pageOpener =
  (navigation?: Navigator): OpenPage =>
  (name, ...[params]) =>
    go(navigation, CommonActions.navigate(name, params ?? {}))

/** For `dispatch`: back to the first open screen of that name, dropping what lies above it; else the other action. */
export const createNavResetAction =
  (routeName: RouteName, fallback: NavigationAction) =>
  (state: NavigationState): NavigationAction => {
    const index = state.routes.findIndex(({ name }) => name === routeName)
    if (index < 0) return fallback
    const routes = state.routes.slice(0, index + 1)
    return CommonActions.reset({ ...state, routes, index })
  }
