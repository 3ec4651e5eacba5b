export type SocialProvider = 'google' | 'facebook'

/** What a sign-in at Google or Facebook tells of the person. */
export interface SocialSignIn {
  type: SocialProvider
  uid: string
  /** The provider's own id of the account. */
  providerId?: string
  email?: string | null
  name?: string | null
  firstName?: string | null
  lastName?: string | null
  picture?: string | null
  /** Proves the account to the backend. */
  idToken?: string
}

/** The person closed the provider's page without choosing an account. */
export class SignInCancelled extends Error {
  constructor() {
    super('Sign-in was cancelled')
  }
}
