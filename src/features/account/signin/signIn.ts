import { blocking } from '@/data/blocking'
import { RootNavigation } from '@/data/navigation/root'
import { alert, defaultError, errorTexts } from '@/data/popups'
import { showModal } from '@/data/queue'
import type { Failure } from '@/data/records/reply'
import { store } from '@/data/store'
import { userAction } from '@/data/store/actions'
import { type SocialSignIn, social } from '@/device/apps/socialSignIn'
import { ANALYTICS_SCREEN_NAME, appInsights } from '@/device/reports/telemetry'
import { Tracker } from '@/device/reports/tracker'
import { normalizeBoolean } from '@/helpers/params'
import { accountRequests, getTokenFromResponse, type SignInAnswer, type TokenAnswer } from '../api/requests'
import { socialRequest } from '../api/social'
import { signInWith } from '../api/socialAccounts'
import { type OtpRoadOptions, startOtpRoad } from '../code/otp'
import { isPinEnabledFromSetting, navigateToKiravaPinWithValidation } from '../pin/pin'
import { loginSocMedError } from '../popups'
import { type LoginValues, loginRequest } from '../rules/login'

/** Signs in with a phone number or e-mail address and its password. */
export const handleLogin = blocking(async (values: LoginValues) => {
  try {
    const answer = await accountRequests.requestLogin(loginRequest(values))
    await handleLoginResponse(answer as SignInAnswer)
  } catch (error) {
    showModal({
      title: (error as Failure).title || 'Terjadi Kesalahan',
      text: errorTexts(error).text,
      iconName: 'iconFail',
      buttonNo: 'Lupa Password',
      onButtonPressNo: handleForgetPassword,
      buttonYes: 'Ok',
    })
  }
})

/** Lets people choose another account than last time. */
export const handleLoginGoogle = blocking(async () => {
  try {
    if (await social.isSignedIn('google')) await social.signOut('google')
    await handleLoginSocialMedia(await signInWith('google'))
  } catch (error) {
    loginSocMedError(error)
  }
})

const NOT_LINKED = -3

async function handleLoginSocialMedia(account: SocialSignIn) {
  try {
    await handleLoginResponse(await accountRequests.requestLoginSocialMedia(socialRequest(account)))
  } catch (error) {
    if ((error as Failure).status !== NOT_LINKED) return defaultError(error)
    RootNavigation.navigate('UserRegister', {
      socialData: account,
      message: 'Akun kamu belum terkoneksi, silakan isi form untuk melanjutkan',
    })
  }
}

async function handleLoginResponse(answer: SignInAnswer) {
  const token = await keepRoadToken(answer)
  if (token && normalizeBoolean(answer.is_verified)) await navigateToDashboard()
  else await handleLoginResponseNotVerify()
}

/** Takes the token for a road that is still going on, to a code or a PIN: nobody is signed in by it yet. */
export async function keepRoadToken(answer: TokenAnswer): Promise<string | null> {
  const token = getTokenFromResponse(answer)
  if (token) await userAction.setToken(token, false)
  return token
}

/** Whoever never proved the number gets a code for it now. */
export async function handleLoginResponseNotVerify(options?: OtpRoadOptions) {
  const { data } = await accountRequests.requestSecurePhone({ data: null })
  await startOtpRoad(
    { msisdn: data?.phone_number ?? '', event: 'register' },
    { emptyMessage: 'Terjadi kesalahan saat mengirim OTP', ...options },
  )
}

/** From a token that is held already to the home page, past the PIN where this dealer asks for it at sign-in. */
export async function navigateToDashboard(): Promise<void> {
  Tracker.lastLogin()
  appInsights.userTriggerEvent(ANALYTICS_SCREEN_NAME.login)
  await passPin('login', isPinEnabledFromSetting().pinSetting.pinLogin)
}

/** Opens the home page, once the PIN has been entered or created where it is wanted. */
export async function passPin(usecase: 'login' | 'register', isWanted: boolean): Promise<void> {
  try {
    await navigateToKiravaPinWithValidation({
      disabled: !(isPinEnabledFromSetting().isPinEnabled && isWanted),
      usecase,
      successCallback: openDashboard,
      withLoading: true,
    })
  } catch (error) {
    defaultError(error)
  }
}

/** The end of every way in. From here on the person counts as signed in, after a restart too. */
async function openDashboard(): Promise<void> {
  const { token } = store.getState().userFlow
  try {
    if (token) await userAction.setToken(token, true)
  } catch {
    return alert('Terjadi kesalahan', 'Fail to access store')
  }
  RootNavigation.reset('Dashboard')
}

/** Nothing of a mistyped name goes along: the road to a new password starts with an empty field. */
export function handleForgetPassword() {
  userAction.reset()
  RootNavigation.navigate('UserForgetPassword', { username: '', isLogin: false, formType: 'phone' })
}
