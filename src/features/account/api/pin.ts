import { type Content, FETCH } from '@/data/fetch'
import { useOwnQuery } from '@/data/queries/useOwnQuery'
import type { NewPin, PinActivity, PinStatus } from '@/data/records/pin'
import type { Failure, Reply } from '@/data/records/reply'
import { dataOf } from '@/data/services/answer'
import { isEmpty } from '@/helpers/lists'

interface Options {
  enabled?: boolean
}

/** People wait for these at the start of the app and on their way in. */
const SOON = { loadingType: 'block', timeout: 15_000 } as const

export async function getPinActivity(): Promise<PinActivity> {
  const activity = await dataOf(FETCH.getUserPinActivity(SOON))
  return { ...activity, status: Number(activity.status) }
}

/** A blocked account is refused with the details of its block: that too is an answer. */
export const getPinStatus = () =>
  FETCH.getUserPinStatus(SOON).catch((failure: Failure) => {
    if (failure.isRefusal && !isEmpty(failure.data)) return { ...failure, status: 0 } as Reply
    throw failure
  })

/** The backend spells the suspension in two ways; who reads it afterwards knows one. */
export const withSuspension = ({ status = 1, data, ...answer }: Reply<PinStatus['data']>): PinStatus => ({
  ...answer,
  status,
  data: { ...data, suspend: data?.supend || data?.suspend },
})

/** Every screen that uses these asks anew, and nothing stays behind. */
const FRESH = { staleTime: 0, gcTime: 0 } as const

export const usePinActivityQuery = ({ enabled = true }: Options = {}) =>
  useOwnQuery({
    queryKey: ['pinActivity'],
    queryFn: getPinActivity,
    enabled,
    ...FRESH,
  })

export const usePinStatusQuery = ({ enabled = true }: Options = {}) =>
  useOwnQuery({
    queryKey: ['pinStatus'],
    queryFn: getPinStatus,
    select: withSuspension,
    enabled,
    ...FRESH,
  })

export const submitPin = (pin: Content<'submitUserPin'>) => FETCH.submitUserPin({}, pin)
/** For whoever has no PIN yet. */
export const createPin = (pin: NewPin) => FETCH.createUserPin({}, pin)
/** In place of a forgotten one, once its code was right. */
export const createNewPin = (pin: NewPin) => FETCH.createNewUserPin({}, pin)
export const requestResetPin = () => FETCH.requestResetUserPinOtp({}, {})
export const validateResetPin = (code: string) => FETCH.validateResetUserPinOtp({ showLoading: true }, { code })
