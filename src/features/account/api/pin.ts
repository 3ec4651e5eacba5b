import { useMutation, useQuery } from '@tanstack/react-query'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import type { PinStatus } from '@/data/records/pin'
import type { Reply } from '@/data/records/reply'
import { membershipService } from '@/data/services/membershipService'

interface Options {
  enabled?: boolean
}

/** The backend spells the suspension in two ways; who reads it afterwards knows one. */
export const withSuspension = ({ status = 1, data, ...answer }: Reply<PinStatus['data']>): PinStatus => ({
  ...answer,
  status,
  data: { ...data, suspend: data?.supend || data?.suspend },
})

/** Every screen that uses these asks anew, and nothing stays behind. */
const FRESH = { staleTime: 0, gcTime: 0 } as const

export function usePinActivityQuery({ enabled = true }: Options = {}) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['pinActivity'],
    queryFn: membershipService.getUserPinStatus,
    enabled: enabled && isLogin,
    ...FRESH,
  })
}

export function usePinStatusQuery({ enabled = true }: Options = {}) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['pinStatus'],
    queryFn: membershipService.getPinStatus,
    select: withSuspension,
    enabled: enabled && isLogin,
    ...FRESH,
  })
}

export const useSubmitPinMutation = () =>
  useMutation({ mutationKey: ['submitPin'], mutationFn: membershipService.submitPin })

/** For whoever has no PIN yet. */
export const useCreatePinMutation = () =>
  useMutation({ mutationKey: ['createPin'], mutationFn: membershipService.createPin })

/** In place of a forgotten one, once its code was right. */
export const useCreateNewPinMutation = () =>
  useMutation({ mutationKey: ['createNewPin'], mutationFn: membershipService.createNewPin })

export const useRequestResetPinMutation = () =>
  useMutation({ mutationKey: ['requestResetPin'], mutationFn: membershipService.requestResetPin })
