import type { Action, Reducer } from 'redux'

/** It names the values that travel with its own action text. */
type Case<State> = { change(state: State, action: Record<string, unknown>): State }['change']

/** A reducer from its start and one case an action text; every other action leaves the slice as it is. */
export const slice =
  <State>(initial: State, cases: Record<string, Case<State>>): Reducer<State, Action> =>
  (state = initial, action) => {
    const change = Object.hasOwn(cases, action.type) ? cases[action.type] : undefined
    return change ? change(state, { ...action }) : state
  }
