import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  StackActions,
} from '@react-navigation/native'
import { getCurrentRoute } from '@/data/navigation/atoms'
import type { GivenParams, RouteName } from '@/data/navigation/params'
import { whenFree } from '@/data/queue'
import { Tracker } from '@/device/reports/tracker'

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>()

/** A call made before the navigator is mounted is dropped, not queued. */
const dispatch = (action: NavigationAction) => {
  if (navigationRef.isReady()) navigationRef.dispatch(action)
}

/** Runs now, or as soon as the navigator is there. */
export const whenNavigatorReady = (run: () => void) => {
  if (navigationRef.isReady()) return run()
  const stop = navigationRef.addListener('ready', () => {
    stop()
    run()
  })
}

/** Opens a page that nobody on the page in front asked for. */
export const visitAction = (name: string, params?: object): NavigationAction => ({
  type: 'VISIT',
  payload: { name, params },
})

/** Back from a page that belongs to another one. */
export const backAction = (name: string, params?: object): NavigationAction => ({
  type: 'NAVIGATE',
  payload: { name, params, isBack: true },
})

/**
 * Navigation from outside any screen. Names of tabs work like every other name, an open screen is returned to
 * instead of opened twice, and unknown names do nothing: the root stack's router sees to it for these calls and
 * for the navigation object of the screens alike.
 */
export const RootNavigation = {
  navigate<Name extends RouteName>(name: Name, ...[params]: GivenParams<Name>) {
    dispatch(CommonActions.navigate(name, params))
  },
  /**
   * For messages and links: the page opens like a new tab, over the pages that are open and with nothing of theirs in
   * hand. It waits for whatever holds people where they are.
   */
  visit<Name extends RouteName>(name: Name, ...[params]: GivenParams<Name>) {
    whenFree(() => dispatch(visitAction(name, params)))
  },
  /**
   * Back from a page that belongs to another one, from wherever it was opened. What a message has opened over others leads
   * back to them: somebody may be in the middle of something there.
   */
  backTo<Name extends RouteName>(name: Name, ...[params]: GivenParams<Name>) {
    dispatch(backAction(name, params))
  },
  push<Name extends RouteName>(name: Name, ...[params]: GivenParams<Name>) {
    dispatch(StackActions.push(name, params))
  },
  replace<Name extends RouteName>(name: Name, ...[params]: GivenParams<Name>) {
    dispatch(StackActions.replace(name, params))
  },
  pop(count = 1) {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.dispatch(StackActions.pop(count))
  },
  /** Replaces the whole stack by one route. */
  reset<Name extends RouteName>(name: Name, ...[params]: GivenParams<Name>) {
    dispatch(CommonActions.reset({ index: 0, routes: [{ name, params: params }] }))
  },
  isScreenFocused: (name: string) => navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === name,
  navigateDispatch: dispatch,
  /** Leads to the login page; nothing of the signed-out person's pages stays beneath it. */
  navigateLogout() {
    if (!navigationRef.isReady()) return
    if (getCurrentRoute() !== 'UserLogin') RootNavigation.reset('UserLogin')
    Tracker.lastLogout()
  },
}

/** Opens the option-list page from anywhere. */
export const navigateToSelectOptionPage = (params: object) =>
  RootNavigation.navigate('SelectOptionPage', params as never)
