import type { Action, Reducer } from 'redux'

// biome-ignore lint/suspicious/noExplicitAny: each case knows the payload that travels with its own action text
type Case<State> = (state: State, action: any) => State

/** A reducer from its start and one case an action text; every other action leaves the slice as it is. */
export const slice =
  <State>(initial: State, cases: Record<string, Case<State>>): Reducer<State, Action> =>
  (state = initial, action) => {
    const change = Object.hasOwn(cases, action.type) ? cases[action.type] : undefined
    return change ? change(state, action) : state
  }

/** What one screen leaves for a later one. The features that own a bag know its fields. */
// biome-ignore lint/suspicious/noExplicitAny: the fields of a bag belong to the features that fill it
export type FlowBag = Record<string, any>
