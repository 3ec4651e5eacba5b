import type { SocialAccount } from '@/data/records/profile/profile'
import { SignInCancelled, type SocialProvider, social } from '@/device/apps/socialSignIn'
import { consoleWarn } from '@/device/reports/log'

const NAMES = { google: 'Google', facebook: 'Facebook' }

const loginWith = (provider: SocialProvider) => async (): Promise<SocialAccount> => {
  try {
    const account = await social.signIn(provider)
    return { ...account, firstName: account.firstName ?? '', lastName: account.lastName ?? '' }
  } catch (error) {
    if (error instanceof SignInCancelled) throw new Error('USER_CANCELLED_LOGIN')
    consoleWarn(`[SocialAuthService] ${NAMES[provider]} Sign-In Error:`, error)
    throw error
  }
}

/** Never fails: whoever signs out has left already. */
const signOutOf = (provider: SocialProvider) => async (): Promise<void> => {
  try {
    if (await social.isSignedIn(provider)) await social.signOut(provider)
  } catch (error) {
    consoleWarn(`[SocialAuthService] ${NAMES[provider]} Sign-Out Error:`, error)
  }
}

const signOutGoogle = signOutOf('google')
const signOutFacebook = signOutOf('facebook')

/** Signing in with an account at Google or Facebook. */
export const socialAuthService = {
  loginWithGoogle: loginWith('google'),
  loginWithFacebook: loginWith('facebook'),
  signOutGoogle,
  signOutFacebook,
  signOutAll: async () => {
    await signOutGoogle()
    await signOutFacebook()
  },
}
