import type { ProfileRecord } from './profile/profile'

/** What is known of the signed-in person before the first screen is chosen. */
export interface UserSession {
  token: string | null
  profile: ProfileRecord | null
  /** Truthy once the intro slides were seen. */
  Intro?: unknown
  isOpenOnBoarding?: unknown
  isOpenKiravaOnboarding: boolean
  isLogin: boolean
}
