import type {
  CommonNavigationAction,
  ParamListBase,
  Router,
  StackActionType,
  StackNavigationState,
} from '@react-navigation/native'
import { screenNames } from '@/data/navigation/outside'
import { isTab } from '@/data/navigation/tabs'
import { isAbout } from '@/shell/navigation/gateway'
import { layerOf, type Page } from '@/shell/navigation/Layers'
import { openedScreens } from '@/shell/navigation/openedScreens'
import { nestedRouteLists } from '@/shell/navigation/routes'

interface Target {
  name: string
  params?: object
}
type Visit = { type: 'VISIT'; payload: Target; source?: string; target?: string }
type Action = CommonNavigationAction | StackActionType | Visit
type State = StackNavigationState<ParamListBase>
type StackRouter = Router<State, Action>

/** Where a name really leads: tabs live inside `Dashboard`, and some routes are known by a second name. */
const resolve = <T extends Target>(target: T): T => {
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

/** Whether an action looks for its page among those of its own layer alone. */
const staysInLayer = (action: Action) =>
  (action.type === 'NAVIGATE' || action.type === 'POP_TO') && resolve(action.payload).name !== 'Dashboard'

/** A tab's page counts as the dashboard's. */
const isPart = ({ key, state }: Page, asking?: string) =>
  key === asking || Boolean(state?.routes.some((inner) => inner.key === asking))

/**
 * The rules by which screens open, for every way of opening them: a screen that is already open is returned to, and
 * keeps its parameters when it is given none; tabs are found by their bare names; unknown names do nothing.
 *
 * The pages of a layer (`@/data/store/layers`) keep to themselves: none returns to one of the layer beneath, and one that
 * lies beneath another layer goes on there. Only the dashboard is everybody's.
 */
export const openingRules = (original: StackRouter): Partial<StackRouter> => {
  const isKnown = ({ name }: Target) => ALL.routeNames.includes(name)

  const follow = (state: State, action: Action) => {
    const run = (payload: object, type: string = action.type, from = state) =>
      original.getStateForAction(from, { ...action, type, payload } as Action, ALL)
    const returnTo = (target: Target & { merge?: boolean }, from?: State) =>
      run({ ...target, pop: true, merge: target.merge ?? target.params === undefined }, 'NAVIGATE', from)
    switch (action.type) {
      case 'VISIT': {
        const target = resolve(action.payload)
        if (!isKnown(target)) return state
        // The gateway gives its place to the page that it has found.
        const routes = state.routes.filter(({ key, name }) => name !== 'NotificationGateway' || key !== action.source)
        const from = { ...state, routes, index: routes.length - 1 }
        const isOpen = target.name === 'Dashboard' || isAbout(routes.at(-1), target)
        return isOpen ? returnTo({ ...target, merge: true }, from) : run(target, 'PUSH', from)
      }
      case 'NAVIGATE': {
        const target = resolve(action.payload)
        return isKnown(target) ? returnTo(target) : state
      }
      case 'PUSH':
      case 'REPLACE':
      case 'POP_TO': {
        const target = resolve(action.payload)
        if (!isKnown(target)) return state
        // There is one dashboard: whoever asks for it anew goes back to it.
        const isOpen = target.name === 'Dashboard' && state.routes.some(({ name }) => name === 'Dashboard')
        return isOpen ? returnTo(target) : run(target)
      }
      case 'RESET': {
        const routes = (action.payload?.routes as Target[] | undefined)?.map(resolve)
        if (!routes?.length || !routes.every(isKnown)) return state
        return run({ ...action.payload, routes, routeNames: ALL.routeNames })
      }
      case 'POP': {
        const layer = layerOf(state.routes.at(-1))
        const own = state.routes.filter((page) => layerOf(page) === layer).length
        return run({ count: Math.min(action.payload.count, own) })
      }
      default:
        return original.getStateForAction(state, action, ALL)
    }
  }

  return {
    getStateForAction(given, action) {
      const pages: Page[] = given.routes
      const layer = layerOf(pages.find((page) => isPart(page, action.source)) ?? pages.at(-1))
      const isOwn = (page: Page) => layerOf(page) === layer
      const from = staysInLayer(action) ? pages.findIndex(isOwn) : 0
      const to = pages.findLastIndex(isOwn) + 1

      const state = { ...given, routeNames: ALL.routeNames, routes: pages.slice(from, to), index: to - from - 1 }
      const next = follow(state, action)
      if (!next) return next
      if (next === state) return given
      const own = (next.routes as Page[]).map((page) => {
        const isNew = !pages.some(({ key }) => key === page.key)
        return isNew ? { ...page, layer: action.type === 'VISIT' ? page.key : layer } : page
      })
      const routes = [...pages.slice(0, from), ...own, ...pages.slice(to)]
      const whole = { ...next, routes, index: routes.length - 1 } as typeof next
      return whole.stale === false ? told(whole as State) : whole
    },
    getRehydratedState: (partial) =>
      partial.stale === false ? (partial as State) : told(original.getRehydratedState(partial, ALL)),
  }
}
