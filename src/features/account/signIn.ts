import { appStore, navigateLogoutAtom } from '@/data/atoms'
import { RootNavigation } from '@/data/navigation/root'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/telemetry'
import { Tracker } from '@/device/tracker'
import { isPinEnabledFromSetting, navigateToKiravaPinWithValidation } from './pin'

/** From a finished sign-in to the home page, past the PIN where this dealer asks for it. The token is stored already. */
export function navigateToDashboard(): Promise<void> {
  Tracker.lastLogin()
  appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.login)
  const { isPinEnabled, pinSetting } = isPinEnabledFromSetting()
  return navigateToKiravaPinWithValidation({
    disabled: !(isPinEnabled && pinSetting.pinLogin),
    usecase: 'login',
    successCallback: openDashboard,
  })
}

export function openDashboard() {
  appStore.set(navigateLogoutAtom, false)
  RootNavigation.reset('Dashboard')
}
