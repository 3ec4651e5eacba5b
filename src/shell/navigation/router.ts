import type {
  CommonNavigationAction,
  ParamListBase,
  Router,
  StackActionType,
  StackNavigationState,
} from '@react-navigation/native'
import { appStore, navigateLogoutAtom } from '@/data/atoms'
import { screenNames } from '@/data/navigation/outside'
import { isTab } from '@/data/navigation/tabs'
import { WAY_IN_ROUTE_LIST } from '@/data/navigation/unprotected'
import { layerOf, type Page } from '@/shell/navigation/Layers'
import { isAbout } from '@/shell/navigation/notificationTarget'
import { openedScreens } from '@/shell/navigation/openedScreens'
import { floors, nestedRouteLists } from '@/shell/navigation/routes'

interface Target {
  name: string
  params?: object
}
type Visit = { type: 'VISIT'; payload: Target; source?: string; target?: string }
type Action = CommonNavigationAction | StackActionType | Visit
type State = StackNavigationState<ParamListBase>
type StackRouter = Router<State, Action>

/**
 * Where a name really leads: tabs live inside `Dashboard`, and some routes are known by a second name. Each call has
 * parameters of its own, since the navigator follows an object that names a tab only once.
 */
const resolve = <T extends Target>(given: T): T => {
  const target = given.params ? { ...given, params: { ...given.params } } : given
  if (isTab(target.name)) {
    return { ...target, name: 'Dashboard', params: { screen: target.name, params: target.params } }
  }
  const first = nestedRouteLists[target.name]?.opens
  if (!first) return target
  // A group of screens may be opened at one of them.
  const { screen, params } = (target.params ?? {}) as { screen?: unknown; params?: object }
  return typeof screen === 'string' ? { ...target, name: screen, params } : { ...target, name: first }
}

const ALL = { routeNames: screenNames(), routeParamList: {}, routeGetIdList: {} }

/** The navigator hears of new screens together with the state that shows them. */
const told = (state: State): State => {
  openedScreens.add(state.routes.map(({ name }) => name))
  return { ...state, routeNames: openedScreens.read() as string[] }
}

const isDashboard = (page?: Target) => page?.name === 'Dashboard'
/** Where people go who are done, and ask for no tab. */
const isHome = (target?: Target) => isDashboard(target) && !('screen' in (target?.params ?? {}))

const isGateway = ({ name }: Target) => name === 'NotificationGateway'

/** Where an action leads to, the lowest page first. */
const targetsOf = (action: Action): Target[] => {
  if (action.type === 'RESET') return (action.payload?.routes as Target[] | undefined)?.map(resolve) ?? []
  // Somebody on another tab would see nothing of a message that leads home.
  if (action.type === 'VISIT' && isHome(action.payload)) return [resolve({ name: 'Landing' })]
  const isOpening = ['NAVIGATE', 'PUSH', 'REPLACE', 'POP_TO', 'VISIT'].includes(action.type)
  return isOpening ? [resolve((action as Visit).payload)] : []
}

/** `RootNavigation.backTo` */
const isBack = (action: Action) => 'payload' in action && 'isBack' in (action.payload ?? {})

/** A tab's page counts as the dashboard's. */
const isPart = ({ key, state }: Page, asking?: string) =>
  key === asking || Boolean(state?.routes.some((inner) => inner.key === asking))

/**
 * The rules by which screens open, for every way of opening them: a screen that is already open is returned to, and
 * keeps its parameters when it is given none; tabs are found by their bare names; unknown names do nothing.
 */
const follow = (original: StackRouter, state: State, action: Action, isOverOthers: boolean, targets: Target[]) => {
  const run = (payload: object, type: string = action.type, routes = state.routes) =>
    original.getStateForAction(
      { ...state, routes, index: routes.length - 1 },
      { ...action, type, payload } as Action,
      ALL,
    )
  const returnTo = (target: Target & { merge?: boolean }, routes?: State['routes']) =>
    run({ ...target, pop: true, merge: target.merge ?? target.params === undefined }, 'NAVIGATE', routes)

  const [target] = targets
  if (!targets.every(({ name }) => (ALL.routeNames as string[]).includes(name))) return state
  if (action.type === 'RESET')
    return target ? run({ ...action.payload, routes: targets, routeNames: ALL.routeNames }) : state
  if (action.type === 'POP') {
    const layer = layerOf(state.routes.at(-1))
    const own = state.routes.filter((page) => layerOf(page) === layer).length
    return run({ count: Math.min(action.payload.count, own) })
  }
  if (!target) return original.getStateForAction(state, action, ALL)
  if (action.type === 'VISIT') {
    // The gateway gives its place to the page that it has found.
    const routes = state.routes.filter((page) => !(isGateway(page) && page.key === action.source))
    const front = routes.at(-1)
    const isOpen = isAbout(front, target) || (isDashboard(target) && isDashboard(front))
    return isOpen ? returnTo({ ...target, merge: true }, routes) : run(target, 'PUSH', routes)
  }
  // There is one dashboard: whoever asks for it anew goes back to it.
  const isOpen = isDashboard(target) && state.routes.some(isDashboard)
  if (isDashboard(target) && !isOpen && isOverOthers) return run(target, 'PUSH', [])
  // Back to a page that isn't open: it takes the place of the one that asks, which is done.
  if (isBack(action) && !state.routes.some(({ name }) => name === target.name)) return run(target, 'REPLACE')
  return isOpen || action.type === 'NAVIGATE' ? returnTo(target) : run(target)
}

/** Which of the open pages an action may touch. */
function reachOf(pages: Page[], layer: string, action: Action): [from: number, to: number] {
  const isOwn = (page: Page) => layerOf(page) === layer
  const [first, end] = [pages.findIndex(isOwn), pages.findLastIndex(isOwn) + 1]
  const [target] = targetsOf(action)
  if (action.type === 'RESET' && (action.payload?.stale === false || !isDashboard(target))) return [0, pages.length]
  if (!target || action.type === 'VISIT') return [0, end]
  if (isDashboard(target)) return [isDashboard(pages[first - 1]) ? first - 1 : first, end]
  const floor = pages.findLastIndex((page) => isOwn(page) && floors.includes(page.name))
  return [Math.max(first, floor), end]
}

/**
 * The pages of a layer (`@/data/store/layers`) keep to themselves: they neither return to those of the layer beneath nor
 * close them, and what one opens late, beneath another layer, comes in beneath too. Whoever goes home or back from above
 * the pages of another layer returns to them; a tab that is asked for by its name comes on top of them.
 */
export const openingRules = (original: StackRouter): Partial<StackRouter> => ({
  getStateForAction(given, action) {
    const pages: Page[] = given.routes
    const asking = pages.find((page) => isPart(page, action.source))
    const layer = layerOf(asking ?? pages.at(-1))
    const [from, to] = reachOf(pages, layer, action)
    const routes = pages.slice(from, to)
    const beneath = pages.filter((page) => layerOf(page) !== layer)
    const targets = targetsOf(action)
    // What a page of an ended session was about to open.
    const isSignedOut = appStore.get(navigateLogoutAtom)
    if (isSignedOut && !asking && targets.some(({ name }) => !WAY_IN_ROUTE_LIST.includes(name))) return given
    const isThere = targets.some(({ name }) => routes.some((page) => page.name === name))
    // What lies beneath stands for the home page, unless somebody has just signed in there.
    const isGoingHome = Boolean(layer) && isHome(targets[0])
    const isHomeBeneath = isGoingHome && beneath.some(isDashboard) && !routes.some(isDashboard)
    const isLeaving = isHomeBeneath && targets.length === 1
    if (isLeaving || (isBack(action) && layer && beneath.length && !isThere))
      return { ...given, routes: beneath, index: beneath.length - 1 }
    const state = { ...given, routeNames: ALL.routeNames, routes, index: routes.length - 1 }

    const next = follow(original, state, action, from > 0, isHomeBeneath ? targets.slice(1) : targets)
    if (!next) return next
    if (next === state) return given
    const own = (next.routes as Page[]).map((page) => {
      if (pages.some(({ key }) => key === page.key)) return page
      // The gateway only looks for the page that gets a layer.
      return { ...page, layer: action.type === 'VISIT' && !isGateway(page) ? page.key : layer }
    })
    const all = [...pages.slice(0, from), ...own, ...pages.slice(to)]
    const whole = { ...next, routes: all, index: all.length - 1 } as typeof next
    return whole.stale === false ? told(whole as State) : whole
  },
  getRehydratedState: (partial) =>
    partial.stale === false ? (partial as State) : told(original.getRehydratedState(partial, ALL)),
})
