import { useMutation, useQuery } from '@tanstack/react-query'
import { appreciationService } from './appreciationService'

/** The dealers' thanks to a motorcycle's owner, with the workshop that looks after it. */
export const useAppreciationQuery = (engineNumber?: string) =>
  useQuery({
    queryKey: ['getApprec', engineNumber],
    queryFn: () => appreciationService.getData(engineNumber as string),
    enabled: Boolean(engineNumber),
  })

export const useToggleReadDACMutation = () => useMutation({ mutationFn: appreciationService.toggleReadDAC })
