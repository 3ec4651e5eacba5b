import type { FetchState } from './fetch'
import { type GlobalState, initialGlobal } from './global'
import type { LayersState } from './layers'
import { initialUserFlow, type UserFlow } from './userFlow'

export const SESSION_END = 'session/END'
/** Drops the answers alone. */
export const SESSION_FORGET = 'session/FORGET'

/** What belongs to the device or to everybody, and so outlives the person who was signed in. */
const USER_FLOW = [
  'Intro',
  'isOpenOnBoarding',
  'isOpenKiravaOnboarding',
  'DisableIntroTradeIn',
  'isDisableIntroTradeIn',
  'DisableIntroTestRide',
  'isDisableIntroTestRide',
  'DisableIntroKiravaPIN',
  'isDisableIntroKiravaPIN',
  'isShowWalkthroughHome',
  'isShowWalkthroughTransferMotor',
  'isShowWalkthroughMyMotorDetail',
  'popularSearch',
  'notification',
  'dinamicLinkParams',
] as const
const GLOBAL = ['remoteConfig', 'motorYearStart', 'isCancelUpdate', 'loggerEnabled', 'isShowLogger'] as const

const pick = <Slice extends object>(slice: Slice, keys: readonly (keyof Slice)[]) =>
  Object.fromEntries(keys.filter((key) => key in slice).map((key) => [key, slice[key]]))

export const answersForEverybody = ({ remoteConfig }: FetchState): FetchState => (remoteConfig ? { remoteConfig } : {})

export const keepForEverybody = (state: {
  fetch: FetchState
  userFlow: UserFlow
  global: GlobalState
  layers: LayersState
}) => ({
  fetch: answersForEverybody(state.fetch),
  userFlow: { ...initialUserFlow, token: null, isLogin: 0 as const, ...pick(state.userFlow, USER_FLOW) },
  global: { ...initialGlobal, ...pick(state.global, GLOBAL) },
  layers: { front: state.layers.front, held: {} },
})
