import type { CommonNavigationAction, Router, StackActionType, StackNavigationState } from '@react-navigation/native'
import { isTab } from '@/data/navigation/tabs'

type ParamList = Record<string, object | undefined>
type Action = CommonNavigationAction | StackActionType
interface Target {
  name: string
  params?: object
}

/** A tab lives inside `Dashboard`, but callers know only its name. */
const inDashboard = <T extends Target>(target: T): T =>
  isTab(target.name) ? { ...target, name: 'Dashboard', params: { screen: target.name, params: target.params } } : target

/**
 * The rules by which screens open, for every way of opening them: a screen that is already open is returned to,
 * tabs are found by their bare names, and names that nobody registered do nothing.
 */
export const openingRules = (
  original: Router<StackNavigationState<ParamList>, Action>,
): Partial<Router<StackNavigationState<ParamList>, Action>> => ({
  getStateForAction(state, action, options) {
    switch (action.type) {
      case 'NAVIGATE':
      case 'PUSH':
      case 'REPLACE':
      case 'POP_TO': {
        const payload = inDashboard(action.payload)
        if (!state.routeNames.includes(payload.name)) return state
        const next = action.type === 'NAVIGATE' ? { ...payload, pop: true } : payload
        return original.getStateForAction(state, { ...action, payload: next } as Action, options)
      }
      case 'RESET': {
        const routes = action.payload?.routes.map(inDashboard)
        if (!routes?.every((route) => state.routeNames.includes(route.name))) return state
        return original.getStateForAction(
          state,
          { ...action, payload: { ...action.payload, routes } } as Action,
          options,
        )
      }
      default:
        return original.getStateForAction(state, action, options)
    }
  },
})
