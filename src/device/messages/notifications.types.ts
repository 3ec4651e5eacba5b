export interface NotificationChannel {
  id: string
  name: string
  sound?: string
}

export interface LocalNotification {
  /** Showing another one with the same id replaces the first. */
  id?: string
  title: string
  body?: string
  channelId: string
  data?: Record<string, string>
  /** Name of an Android drawable. */
  smallIcon?: string
  /** A picture: address, or what `require` gives. */
  largeIcon?: string | number
  /** Milliseconds since the epoch: a running countdown to this time is shown, and the notification ends with it. */
  countdownTo?: number
  /** Can't be swept away. */
  ongoing?: boolean
  /** Further options by Android's own names, laid over all others. One that it refuses makes showing fail. */
  android?: Record<string, unknown>
}

export type ShownNotification = LocalNotification & { id: string }

export interface NotificationEvent {
  type: 'press' | 'delivered' | 'dismissed'
  notification: ShownNotification
}
