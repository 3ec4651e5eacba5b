import { useEffectEvent, useLayoutEffect } from 'react'
import type { BackHandler } from '@/device/system/back.types'

export type { BackHandler }

/*
 * The browser's back button as a phone's back button. One entry of our own lies on top of the page's first one in the
 * history: going back takes it away, which tells us of the press, and it is put back as soon as somebody handled it.
 */
const handlers: BackHandler[] = []
const GUARD = { rodanaBack: true }
let listening = false

const isGuarded = () => Boolean(globalThis.history?.state?.rodanaBack)

interface Entries {
  navigation?: { entries: () => { sameDocument: boolean }[]; currentEntry: { index: number } | null }
}

/** An entry can outlive the page that it lay on: opening the address again may leave it alone in the history. */
function isStranded() {
  const { navigation } = globalThis as Entries
  if (!navigation?.currentEntry || !isGuarded()) return false
  return !navigation.entries()[navigation.currentEntry.index - 1]?.sameDocument
}

function pressed() {
  if (isGuarded()) return
  for (const handler of [...handlers].reverse())
    if (handler() === true) {
      globalThis.history.pushState(GUARD, '')
      return
    }
  exitApp()
}

function listen() {
  if (listening || !globalThis.history?.pushState) return
  listening = true
  if (isStranded()) globalThis.history.replaceState(null, '')
  if (!isGuarded()) globalThis.history.pushState(GUARD, '')
  globalThis.addEventListener('popstate', pressed)
}

/** The browser's back button: the newest subscriber is asked first. Returns the unsubscribe. */
export function onBack(handler: BackHandler): () => void {
  listen()
  const own: BackHandler = () => handler()
  handlers.push(own)
  return () => {
    const at = handlers.indexOf(own)
    if (at >= 0) handlers.splice(at, 1)
  }
}

/** Subscribes while the component is mounted and `enabled`, from the moment it can be seen. */
export function useBack(handler: BackHandler, enabled = true): void {
  const latest = useEffectEvent(handler)
  useLayoutEffect(() => (enabled ? onBack(() => latest()) : undefined), [enabled])
}

/** Leaves the page for the one before it, as far as the browser allows. */
export function exitApp(): void {
  globalThis.history.go(isGuarded() ? -2 : -1)
  // A tab that knows no earlier page stays here, and must go on hearing of presses.
  setTimeout(() => {
    if (!isGuarded()) globalThis.history.pushState(GUARD, '')
  }, 500)
}
