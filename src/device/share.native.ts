import RNShare, { Social } from 'react-native-share'
import { NOT_SHARED, type ShareApp, type ShareContent } from '@/device/share.types'

export { NOT_SHARED, type ShareApp, type ShareContent }

const APPS = {
  whatsapp: Social.Whatsapp,
  instagram: Social.Instagram,
  facebook: Social.Facebook,
  twitter: Social.Twitter,
  telegram: Social.Telegram,
  email: Social.Email,
} as const

/** Shares to one app. Fails with `NOT_SHARED` when the user backed out, else with what went wrong. */
export async function shareTo(app: ShareApp, content: ShareContent): Promise<void> {
  await RNShare.shareSingle({ ...content, subject: content.title, social: APPS[app] } as Parameters<
    typeof RNShare.shareSingle
  >[0])
}

/** Opens the system's share sheet. Fails like `shareTo`. */
export async function shareSystem(content: ShareContent): Promise<void> {
  const { dismissedAction } = await RNShare.open({ ...content, subject: content.title, failOnCancel: true })
  if (dismissedAction) throw new Error(NOT_SHARED)
}
