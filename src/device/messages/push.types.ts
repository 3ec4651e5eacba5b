export interface PushMessage {
  messageId?: string
  notification?: { title?: string; body?: string }
  data?: Record<string, string | object>
  sentTime?: number
}

export type PushListener = (message: PushMessage) => void
export type PushStatus = 'authorized' | 'provisional' | 'denied' | 'notDetermined'
