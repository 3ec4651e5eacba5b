import { useSyncExternalStore } from 'react'

export interface Toast {
  text: string
  /** Label of its one button; a press closes the toast. */
  buttonText?: string
  /** Milliseconds it stays. */
  duration?: number
  onPress?: () => void
  type?: 'default' | 'success' | 'danger'
}

export type ShownToast = Toast & { id: number }

let current: ShownToast | undefined
let count = 0
let ending: ReturnType<typeof setTimeout> | undefined
const watchers = new Set<() => void>()

function put(next: ShownToast | undefined) {
  clearTimeout(ending)
  current = next
  for (const watcher of [...watchers]) watcher()
}

/** Shows one toast at a time; a new one takes the place of the old one. */
export function showToast(toast: Toast | string): void {
  const given = typeof toast === 'string' ? { text: toast } : toast
  put({ ...given, id: ++count })
  ending = setTimeout(put, given.duration ?? 2000, undefined)
}

export const hideToast = (): void => put(undefined)

/** For the shell, which draws it. */
export const useToast = (): ShownToast | undefined =>
  useSyncExternalStore(
    (watcher) => {
      watchers.add(watcher)
      return () => {
        watchers.delete(watcher)
      }
    },
    () => current,
    () => current,
  )
