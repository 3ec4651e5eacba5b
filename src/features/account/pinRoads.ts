import { RootNavigation } from '@/data/navigation/root'
import { endSession } from '@/data/session'

export interface PinGateParams {
  /** What goes on once the PIN is through. */
  successCallback?: (result?: { kiravaPinValidated: 1; pin: string; isFromReset?: boolean }) => void
  /** The PIN page can't be left. */
  noCloseBtn?: boolean
  activeState?: 'input' | 'create' | 'confirm'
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
