import { type UseMutationOptions, useMutation } from '@tanstack/react-query'
import { type Content, FETCH } from '@/data/fetch'
import { pointsChanged } from '@/data/queries/points'
import { askAnew, refreshing } from '@/data/queries/queryClient'
import { motorsChanged } from './keys'
import { MOTOR_ORDERS } from './lists'
import { motorService, type QrCheckInput, type QrCheckResult } from './motorService'

/** Rejects when the account may not have one more; `data.type` says why. */
export const useAddMotorValidityMutation = () =>
  useMutation({ mutationKey: ['addMotorValidity'], mutationFn: () => motorService.addMotorValidity() })

export const useCheckEngineMutation = () =>
  useMutation({ mutationKey: ['checkEngine'], mutationFn: motorService.checkEngine })

/** The caller's options win over the check itself. */
export const useCheckMotorQrMutation = (options?: UseMutationOptions<QrCheckResult, unknown, QrCheckInput>) =>
  useMutation({ mutationFn: motorService.checkMotorQRV2, ...options })

/** Registers a motorcycle. Its order, if it had one, needs nothing more from its owner. */
export const useAddMotorMutation = () =>
  useMutation({
    mutationKey: ['addMotor'],
    mutationFn: (request: Content<'addMotor'>) => FETCH.addMotor({}, request),
    onSuccess: ({ motocycle_registered_point: earned }) => {
      motorsChanged()
      askAnew(MOTOR_ORDERS.queryKey)
      if (Number(earned) > 0) pointsChanged()
    },
  })

export const useDeleteMotorMutation = () =>
  useMutation({
    mutationKey: ['deleteMotor'],
    mutationFn: (id: number | string) => motorService.deleteMotor(id),
    ...refreshing(motorsChanged),
  })

export const useDeleteMotorCdbMutation = () =>
  useMutation({
    mutationKey: ['deleteMotorCdb'],
    mutationFn: (id: number | string) => motorService.deleteMotorCDB(id),
    ...refreshing(motorsChanged),
  })

export const useUpdateMileageMutation = () =>
  useMutation({
    mutationKey: ['updateMileage'],
    mutationFn: motorService.updateMileage,
    ...refreshing(motorsChanged),
  })
