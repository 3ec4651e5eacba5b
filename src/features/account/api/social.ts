import { useMutation } from '@tanstack/react-query'
import { renewProfile } from '@/data/queries/useProfile'
import { loadingAction, userAction } from '@/data/store/actions'
import type { SocialSignIn } from '@/device/apps/socialSignIn'
import { loginSocMedError } from '../popups'
import { authService } from './authService'
import { getTokenFromResponse } from './requests'
import { socialAuthService } from './socialAuthService'

/** How the backend knows such an account. The id token proves that it is the sender's. */
export const socialRequest = ({ type, uid, email, idToken = '' }: SocialSignIn) => ({
  socialType: type,
  socialId: uid,
  email: email ?? null,
  idToken,
})

const PROVIDERS = new Map([
  ['google', { signIn: socialAuthService.loginWithGoogle, signOut: socialAuthService.signOutGoogle }],
  ['facebook', { signIn: socialAuthService.loginWithFacebook, signOut: socialAuthService.signOutFacebook }],
])

function providerOf(name: string) {
  const provider = PROVIDERS.get(name)
  if (!provider) throw new Error(`Unsupported social provider: ${name}`)
  return provider
}

/** Takes "google" or "facebook". The profile tells afterwards which accounts are linked. */
const useSocialMutation = (mutationFn: (provider: string) => Promise<unknown>) =>
  useMutation({
    mutationFn,
    onMutate: () => loadingAction.show(),
    onSuccess: renewProfile,
    onError: loginSocMedError,
    onSettled: () => loadingAction.hide(),
  })

export const useSocialLoginMutation = () =>
  useSocialMutation(async (provider) => {
    const account = await providerOf(provider).signIn()
    const token = getTokenFromResponse(await authService.socialMediaLogin(socialRequest(account)))
    if (token) await userAction.setToken(token, true)
  })

export const useSocialConnectMutation = () =>
  useSocialMutation(async (provider) => {
    const { signIn, signOut } = providerOf(provider)
    const account = await signIn()
    try {
      return await authService.socialMediaConnect({ ...socialRequest(account), photo: account.picture })
    } catch (error) {
      // Android would take the refused account again next time, without asking which one.
      void signOut()
      throw error
    }
  })

export const useSocialDisconnectMutation = () =>
  useSocialMutation(async (provider) => {
    await providerOf(provider).signOut()
    return authService.socialMediaDisconnect({ socialType: provider })
  })
