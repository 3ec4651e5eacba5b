import {
  answeredOffersAtom,
  appStore,
  dashboardAtom,
  disablePushNotifRedirectAtom,
  hasShownCreatePasswordModalAtom,
  hasShownJorfReminderModalAtom,
  mbbvAtom,
  navigateLogoutAtom,
  qrCheckInAtom,
  tempTokenAtom,
} from '@/data/atoms'
import { RootNavigation } from '@/data/navigation/root'
import { forgetQueries } from '@/data/queries/queryClient'
import { dispatch, store } from '@/data/store'
import { SESSION_END, SESSION_FORGET } from '@/data/store/sessionEnd'
import { TYPE as USER_FLOW } from '@/data/store/userFlow'
import { social } from '@/device/apps/socialSignIn'
import { notifications } from '@/device/messages/notifications'
import { push } from '@/device/messages/push'
import { consoleWarn } from '@/device/reports/log'
import { appStorage, STORAGE, StorageKeys } from '@/device/storage/storage'

/** Whatever else is stored is the signed-in person's: a feature that keeps something for the device adds it here. */
const DEVICE_KEYS: readonly string[] = [
  StorageKeys.Intro,
  StorageKeys.DisableIntroTradeIn,
  StorageKeys.DisableIntroTestRide,
  StorageKeys.DisableIntroKiravaPIN,
  StorageKeys.WalkthroughHome,
  StorageKeys.WalkthroughTransferMotor,
  StorageKeys.WalkthroughMyMotorDetail,
  StorageKeys.popularSearch,
  StorageKeys.rCode,
  StorageKeys.rCodeStatus,
  StorageKeys.jorfBillReminder,
  StorageKeys.last_app_version,
  StorageKeys.greetedTiers,
  StorageKeys.pushTokenLeft,
  StorageKeys.txStorage,
  // Only hashes. After signing in again, a request without an answer can still be repeated under its key.
  StorageKeys.lostTries,
]
/** Search data of a region, the same for everybody. */
const SEARCH_DATA = 'CXq0og9bn50jjirPwHv2_'

const isPersonal = (key: string) => !DEVICE_KEYS.includes(key) && !key.startsWith(SEARCH_DATA)

let ended = 0

/** Changes when a session ends: whoever began something in an earlier one can tell. */
export const sessionNumber = () => ended

/** Drops every answer of the backend but those that are the same for everybody. */
export function forgetAnswers(): void {
  dispatch({ type: SESSION_FORGET })
  forgetQueries()
}

let ending: Promise<void> | undefined

/** This phone's push token. That of the person before is deleted first: their messages still go to it. */
export async function ownPushToken(): Promise<string> {
  if (STORAGE.getSync(StorageKeys.pushTokenLeft)) {
    // Two callers at once share one deletion: a second one would delete the new token.
    ending ??= push
      .deleteToken()
      .then(() => STORAGE.remove(StorageKeys.pushTokenLeft))
      // Without a network the next caller tries again.
      .catch(() => {})
      .finally(() => {
        ending = undefined
      })
    await ending
  }
  return push.getToken()
}

/** Messages for this person must not reach the phone any more: the next one registers it under a new token. */
async function renewPushToken() {
  await STORAGE.set(StorageKeys.pushTokenLeft, true)
  const token = await ownPushToken()
  const { notification } = store.getState().userFlow
  if (notification?.token)
    dispatch({ type: USER_FLOW.SET_DINAMIC, value: { notification: { ...notification, token } } })
}

/** Else the next sign-in with Google or Facebook would take the same account without asking. */
async function leaveSocialAccounts() {
  for (const provider of ['facebook', 'google'] as const)
    if (await social.isSignedIn(provider)) await social.signOut(provider)
}

interface EndSessionOptions {
  /** Leave the screens alone: the caller opens the next page itself. */
  stay?: boolean
}

/**
 * Ends the session, whichever way its end came, and leads to the login page. The next person finds nothing of this one:
 * not in memory, not on the device, not in an answer that is still on its way. True when the device's storage is clean.
 */
export async function endSession({ stay = false }: EndSessionOptions = {}): Promise<boolean> {
  ended += 1
  dispatch({ type: SESSION_END })
  forgetQueries()
  appStore.set(tempTokenAtom, null)
  appStore.set(navigateLogoutAtom, true)
  appStore.set(disablePushNotifRedirectAtom, false)
  appStore.set(answeredOffersAtom, new Set())
  appStore.set(hasShownCreatePasswordModalAtom, false)
  appStore.set(hasShownJorfReminderModalAtom, false)
  appStore.set(dashboardAtom, { otherMenuSheetVisible: false })
  appStore.set(qrCheckInAtom, { open: false, close: false, value: '', message: '' })
  appStore.set(mbbvAtom, { isAddMotor: false, isPaymentExpired: false })
  notifications.cancelAll().catch(() => {})
  if (!stay) RootNavigation.navigateLogout()
  renewPushToken().catch(() => {})
  leaveSocialAccounts().catch(() => {})
  try {
    await STORAGE.remove(appStorage.storageInstance.getAllKeys().filter(isPersonal))
    return true
  } catch (error) {
    consoleWarn('The stored session could not be removed', error)
    return false
  }
}
