import type { UseMutationOptions } from '@tanstack/react-query'
import { useMutation } from '@tanstack/react-query'
import { RootNavigation } from '@/data/navigation/root'
import { membershipService } from '@/data/services/membershipService'
import { STORAGE, StorageKeys } from '@/device/storage/storage'
import { authService } from '@/features/account/api/authService'
import { otpService } from '@/features/account/api/otpService'
import type { PinGateParams } from '@/features/account/params'
import { navigateToKiravaPin } from '@/features/account/pin/pin'

/** Whether codes may go to the account's e-mail address. */
export const useCheckEmailOtpMutation = () =>
  useMutation({ mutationKey: ['checkEmailOtp'], mutationFn: otpService.checkEmail })

export const useValidateResetPinMutation = () =>
  useMutation({ mutationKey: ['validateResetPin'], mutationFn: membershipService.validateResetPin })

export const useLoginMutation = () => useMutation({ mutationFn: authService.login })

type DeletionOptions = UseMutationOptions<unknown, unknown, Parameters<typeof authService.deleteAccountSecured>[0]>

/** Takes the account's PIN or password. */
export const useDeleteAccountMutation = (options?: DeletionOptions) =>
  useMutation({ mutationFn: authService.deleteAccountSecured, ...options })

export const clearUserLoginPinData = () => STORAGE.remove(StorageKeys.UA6gUGrW22)

/** The same as a result page, with the signed-in person on it. */
export const navigateToSessionExpiredKiravaPin = (params: PinGateParams, replace = false) =>
  RootNavigation.reset('GlobalConfirmationContainer', {
    title: 'Sesi Kamu Telah Berakhir',
    description: 'Demi keamanan, kamu perlu login kembali untuk melakukan',
    imgName: 'img-createpin-success',
    showUserInfo: true,
    buttonName: 'Masuk',
    onPressCta: () => navigateToKiravaPin(params, replace),
  })
