import type { MdConfig } from '@/data/records/config'
import type { PinActivity, PinStatus } from '@/data/records/pin'

export type PinState = 'pin-feature-disabled' | 'pin-expired' | 'pin-blocked' | 'pin-active'

interface Answer<Data> {
  data?: Data
  isError: boolean
  isFetching: boolean
}

/** The backend's own word counts here, not the default of the build. */
export const isPinRequired = (config: MdConfig | undefined, isLogin: boolean) =>
  Boolean(isLogin && config?.is_use_pin && config.pin_setting?.pin_openapp)

/** The state of the loyalty PIN; nothing while an answer is still to come. A failed question asks for no PIN. */
export const settlePinState = (
  required: boolean,
  activity: Answer<PinActivity>,
  status: Answer<PinStatus>,
): PinState | undefined => {
  if (!required) return 'pin-feature-disabled'
  if (activity.isFetching || status.isFetching) return undefined
  if (!activity.data || !status.data || activity.isError || status.isError) return 'pin-feature-disabled'
  if (activity.data.status === 0) return 'pin-expired'
  const { title, description } = status.data.data ?? {}
  return status.data.status === 0 && title && description ? 'pin-blocked' : 'pin-active'
}

export type PinRoad = 'open' | 'locked' | 'onboarding' | 'session-expired' | 'ask'

/** What a signed-in person meets before the first page. */
export const pinRoad = (
  state: PinState,
  { enteredHere, introDue }: { enteredHere: boolean; introDue: boolean },
): PinRoad => {
  if (state === 'pin-feature-disabled') return 'open'
  if (state === 'pin-blocked') return 'locked'
  if (state === 'pin-active' && enteredHere) return 'open'
  if (introDue) return 'onboarding'
  return state === 'pin-expired' ? 'session-expired' : 'ask'
}
