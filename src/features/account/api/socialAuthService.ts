import { SignInCancelled, type SocialProvider, type SocialSignIn, social } from '@/device/apps/socialSignIn'
import { consoleWarn } from '@/device/reports/log'

const loginWith =
  (provider: SocialProvider, cancelled = 'USER_CANCELLED_LOGIN') =>
  async (): Promise<SocialSignIn> => {
    try {
      const account = await social.signIn(provider)
      return { ...account, firstName: account.firstName ?? '', lastName: account.lastName ?? '' }
    } catch (error) {
      if (error instanceof SignInCancelled) throw new Error(cancelled)
      consoleWarn(`Signing in with ${provider} failed`, error)
      throw error
    }
  }

/** Accounts at Google and Facebook. Every failure, a cancelled sign-in among them, is the caller's to show. */
export const SOCIALAUTH = {
  loginGoogle: loginWith('google'),
  loginFacebook: loginWith('facebook', 'userCanceled'),
  signOutGoogle: () => social.signOut('google'),
  signOutFacebook: () => social.signOut('facebook'),
  isGoogleSignedIn: () => social.isSignedIn('google'),
  isFbSignedIn: () => social.isSignedIn('facebook'),
}

const leave = (provider: SocialProvider) => async (): Promise<void> => {
  try {
    if (await social.isSignedIn(provider)) await social.signOut(provider)
  } catch (error) {
    consoleWarn(`Signing out of ${provider} failed`, error)
  }
}

/** The same accounts for whoever can do without a sign-out that fails. */
export const socialAuthService = {
  loginWithGoogle: SOCIALAUTH.loginGoogle,
  loginWithFacebook: loginWith('facebook'),
  signOutGoogle: leave('google'),
  signOutFacebook: leave('facebook'),
  signOutAll: async () => {
    await socialAuthService.signOutGoogle()
    await socialAuthService.signOutFacebook()
  },
}
