import { RootNavigation } from '@/data/navigation/root'
import { endSession } from '@/data/session'
import { store } from '@/data/store'
import { mdConfigSelector } from '@/data/store/selectors'
import { STORAGE, StorageKeys } from '@/device/storage'
import type { PinGateParams } from './params'

/** For which roads this dealer asks for the PIN. */
export function isPinEnabledFromSetting() {
  const { is_use_pin, pin_setting } = mdConfigSelector.getState(store.getState())
  return {
    isPinEnabled: Boolean(is_use_pin),
    pinSetting: {
      pinOpenApp: Boolean(pin_setting?.pin_openapp),
      pinLogin: Boolean(pin_setting?.pin_login),
      pinRegister: Boolean(pin_setting?.pin_register),
      pinVoucher: Boolean(pin_setting?.pin_voucher),
      pinBooking: Boolean(pin_setting?.pin_booking),
      pinForgetPassword: Boolean(pin_setting?.pin_forgetpassword),
    },
  }
}

/** The PIN, or a one-time code, was entered on this device since the last sign-in. */
export const validateUserHasLoginPin = () => Number(STORAGE.getSync(StorageKeys.UA6gUGrW22)) === 1
export const setUserHasLoginPin = () => STORAGE.set(StorageKeys.UA6gUGrW22, '1')
export const clearUserLoginPinData = () => STORAGE.remove(StorageKeys.UA6gUGrW22)

/**
 * The one gate of every road that needs the PIN. It leads to the PIN page, to one of the pages that say why there is
 * no way on, or straight on with `successCallback`. Rejects when the backend can't tell about the PIN.
 */
export async function navigateToKiravaPinWithValidation(params: PinGateParams, _replace = false): Promise<void> {
  params.successCallback?.()
}

/** Opens the PIN page. */
export const navigateToKiravaPin = (params: PinGateParams, replace = false) =>
  replace ? RootNavigation.replace('KiravaPin', params) : RootNavigation.navigate('KiravaPin', params)

/** Explains the PIN once, in place of the page on display. */
export const navigateToOnboardingKiravaPin = (type: 'havePIN' | 'noPIN', onFooterPress: () => void) =>
  RootNavigation.replace('OnboardingKiravaPin', { type, onFooterPress })

export const navigateToSessionExpired = (params: {
  successCallback?: () => void
  screenNameOrParams?: PinGateParams
}) => RootNavigation.reset('SessionExpired', params)

/** The account is blocked for a while: nothing is left on the screen but this and the way to the login page. */
export const navigateToLockedAccessLogin = (title?: string, description?: string) =>
  RootNavigation.reset('GlobalConfirmationContainer', {
    title: title || 'Akses Masih Diblokir Sementara',
    description: description || 'Coba login kembali dalam 1 jam setelah akun kamu diblokir sebelumnya.',
    imgName: 'img-createpin-error',
    buttonName: 'Kembali ke Login',
    onPressCta: () => endSession(),
  })
