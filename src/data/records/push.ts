import type { PushMessage } from '@/device/messages/push.types'

/** What a message asks the app to do. From the push service every value comes as text. */
export interface PushPayload {
  /** "countdown" and "tweka" choose how the message looks; "popup" and "modal" what it does. */
  type?: string
  /** The route to open. A message without it is only shown. */
  navigate?: string
  /** JSON text or an object. */
  navigateParams?: string | Record<string, unknown>
  /** Taken when there are no `navigateParams`. */
  params?: string | Record<string, unknown>
  title?: string
  body?: string
  /** Picture of a popup. */
  icon?: string
  /** Picture of a modal. */
  image?: string
  actionText?: string
  cancelText?: string
  /** When a countdown ends. */
  end_date?: string
  /** "press": opens its page only when it is tapped. */
  event_type?: string
}

/** A message as the push service delivers it, or as a feature builds it for a notice of its own. */
export interface NotificationMessage extends Omit<PushMessage, 'notification' | 'data'> {
  notification?: PushMessage['notification'] & {
    /** Also any other option that Android has for a notification. */
    android?: { channelId?: string; sound?: string; smallIcon?: string; [option: string]: unknown }
  }
  data?: PushPayload
}

/** How the app was when a message reached it. */
export const notifAppState = { OPEN: 'open', MIN: 'background', CLOSE: 'closed' } as const
export type NotifAppState = (typeof notifAppState)[keyof typeof notifAppState]
