import { SignInCancelled, type SocialProvider, type SocialSignIn, social } from '@/device/apps/socialSignIn'
import { consoleWarn } from '@/device/reports/log'

/** Signs in at Google or Facebook. Every failure, a cancelled sign-in among them, is the caller's to show. */
export const signInWith = (provider: SocialProvider): Promise<SocialSignIn> =>
  social.signIn(provider).catch((error) => {
    if (!(error instanceof SignInCancelled)) consoleWarn(`Signing in with ${provider} failed`, error)
    throw error
  })

/** For whoever can do without a sign-out that fails. */
export async function signOutOf(provider: SocialProvider): Promise<void> {
  try {
    if (await social.isSignedIn(provider)) await social.signOut(provider)
  } catch (error) {
    consoleWarn(`Signing out of ${provider} failed`, error)
  }
}
