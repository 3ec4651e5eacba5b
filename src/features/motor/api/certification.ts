import { useMutation, useQuery } from '@tanstack/react-query'
import { askAnew, LIVE } from '@/data/queries/queryClient'
import { certificationService } from './certificationService'
import { CERTIFICATION_KEY } from './keys'

type Id = number | string

/** The grading state of one motorcycle. */
export const useCertificationQuery = (motorId?: Id) =>
  useQuery({
    ...LIVE,
    queryKey: [...CERTIFICATION_KEY, { motorId }],
    queryFn: () => certificationService.get(motorId as Id),
    enabled: Boolean(motorId),
    // A grading that was still going on may be over by now.
    refetchOnMount: ({ state }) => (state.data?.status === 'PENDING' ? 'always' : true),
  })

/** The certificate that a grading ended with. */
export const useCertificateQuery = (motorId?: Id, certificateId?: Id) =>
  useQuery({
    queryKey: ['motorCertificationDetail', { motorId, certificateId }],
    queryFn: () => certificationService.getDetail(motorId as Id, certificateId as Id),
    enabled: Boolean(motorId && certificateId),
  })

/** What the backend wants to have confirmed before a grading. */
export const useCertificationConfirmationQuery = (motorId?: Id, confirmation = false) =>
  useQuery({
    queryKey: ['motorCertificationConfirmation', { motorId, confirmation }],
    queryFn: () => certificationService.confirm(motorId as Id),
    enabled: Boolean(motorId && confirmation),
  })

interface Step {
  motorId: Id
  type: 'request' | 'confirm'
}

/** Gives what the request answered and what the confirmation answered; false for the one that wasn't asked for. */
export const useCertificationMutation = () =>
  useMutation({
    mutationFn: async ({ motorId, type }: Step) =>
      [
        type === 'request' && (await certificationService.request(motorId)),
        type === 'confirm' && (await certificationService.confirm(motorId)),
      ] as const,
    onSuccess: (_, { type }) => {
      if (type === 'request') askAnew(CERTIFICATION_KEY)
    },
  })
