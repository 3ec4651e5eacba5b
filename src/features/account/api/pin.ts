import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import type { PinActivity, PinStatus } from '@/data/records/pin'
import type { Failure } from '@/data/records/reply'

interface Options {
  enabled?: boolean
}

const getPinActivity = async () =>
  (await FETCH.getUserPinActivity({ requestName: 'getUserPinActivity', loadingType: 'block' })).data as PinActivity

/** A blocked account answers with a refusal that carries data: that is an answer too. */
const getPinStatus = async (): Promise<PinStatus> => {
  try {
    return (await FETCH.getUserPinStatus({ requestName: 'getUserPinStatus', loadingType: 'block' })) as PinStatus
  } catch (error) {
    const refusal = error as Failure
    if (refusal.status === 0 && refusal.data && typeof refusal.data === 'object') return refusal as PinStatus
    throw error
  }
}

const withSuspension = (answer: PinStatus): PinStatus => ({
  ...answer,
  data: answer.data && { ...answer.data, suspend: answer.data.supend || answer.data.suspend },
})

/** Every screen that uses these asks anew, and nothing stays behind. */
const FRESH = { staleTime: 0, gcTime: 0 } as const

export function usePinActivityQuery({ enabled = true }: Options = {}) {
  const { isLogin } = useAuthRedux()
  return useQuery({ queryKey: ['pinActivity'], queryFn: getPinActivity, enabled: enabled && isLogin, ...FRESH })
}

export function usePinStatusQuery({ enabled = true }: Options = {}) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['pinStatus'],
    queryFn: getPinStatus,
    select: withSuspension,
    enabled: enabled && isLogin,
    ...FRESH,
  })
}
