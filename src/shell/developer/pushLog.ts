import type { NotificationMessage } from '@/data/records/push'

interface Entry {
  message: NotificationMessage
}

/** Entries whose title, body or whole content holds the text, in any letter case. */
export function searchPushLog<Log extends Entry>(logs: Log[], search: string): Log[] {
  const wanted = search.toLowerCase()
  if (!wanted) return logs
  return logs.filter(({ message }) =>
    [message.notification?.title, message.notification?.body, JSON.stringify(message)].some((text) =>
      text?.toLowerCase().includes(wanted),
    ),
  )
}

/** "7 Jan 2025" */
export const formatDate = (timestamp: number): string =>
  new Date(timestamp).toLocaleDateString('id-ID', { day: 'numeric', month: 'short', year: 'numeric' })

/** "14.07.09" */
export const formatTime = (timestamp: number): string =>
  new Date(timestamp).toLocaleTimeString('id-ID', {
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
    hourCycle: 'h23',
  })
