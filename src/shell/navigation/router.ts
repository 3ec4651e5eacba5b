import type {
  CommonNavigationAction,
  ParamListBase,
  Router,
  StackActionType,
  StackNavigationState,
} from '@react-navigation/native'
import { screenNames } from '@/data/navigation/outside'
import { isTab } from '@/data/navigation/tabs'
import { openedScreens } from '@/shell/navigation/openedScreens'
import { nestedRouteLists } from '@/shell/navigation/routes'

type Action = CommonNavigationAction | StackActionType
type State = StackNavigationState<ParamListBase>
type StackRouter = Router<State, Action>
interface Target {
  name: string
  params?: object
}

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

/**
 * The rules by which screens open, for every way of opening them: a screen that is already open is returned to, and
 * keeps its parameters when it is given none; tabs are found by their bare names; unknown names do nothing.
 */
export const openingRules = (original: StackRouter): Partial<StackRouter> => {
  const isKnown = ({ name }: Target) => ALL.routeNames.includes(name)

  const follow = (state: State, action: Action) => {
    const run = (payload: object, type: string = action.type) =>
      original.getStateForAction(state, { ...action, type, payload } as Action, ALL)
    const returnTo = (target: Target & { merge?: boolean }) =>
      run({ ...target, pop: true, merge: target.merge ?? target.params === undefined }, 'NAVIGATE')
    switch (action.type) {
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
      default:
        return original.getStateForAction(state, action, ALL)
    }
  }

  return {
    getStateForAction(given, action) {
      const state = { ...given, routeNames: ALL.routeNames }
      const next = follow(state, action)
      if (next === state) return given
      return next?.stale === false ? told(next as State) : next
    },
    getRehydratedState: (partial) =>
      partial.stale === false ? (partial as State) : told(original.getRehydratedState(partial, ALL)),
  }
}
