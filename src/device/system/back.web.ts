import { useEffectEvent, useLayoutEffect } from 'react'
import type { BackHandler } from '@/device/system/back.types'

export type { BackHandler }

/*
 * The browser's back button as a phone's back button. One entry of our own lies on top of the page's first one in the
 * history: going back takes it away, which tells us of the press, and it is put back as soon as somebody handled it.
 */
const handlers: BackHandler[] = []
let listening = false
/** Tells our newest entry from those that ended up below it. */
let newest = 0
/** How long the history was before our first entry, and with the newest one. */
let before = 0
let length = 0

const guardOf = (): number => globalThis.history?.state?.rodanaBack ?? 0
const isGuarded = () => guardOf() > 0 && guardOf() === newest

function guard() {
  newest += 1
  globalThis.history.pushState({ rodanaBack: newest }, '')
  length = globalThis.history.length
}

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
  for (const handler of [...handlers].reverse()) if (handler() === true) return guard()
  exitApp()
}

function listen() {
  if (listening || !globalThis.history?.pushState) return
  listening = true
  newest = guardOf()
  if (isStranded()) globalThis.history.replaceState(null, '')
  if (!isGuarded()) guard()
  length = globalThis.history.length
  before = length - 1
  globalThis.addEventListener('popstate', pressed)
}

/**
 * Each step within an embedded page lies on our entry in the history. Going back to it would show a bill that is paid by
 * now, or nothing once the page is closed: our entry has to lie above.
 */
export function coverFrames(): void {
  if (listening && globalThis.history.length > length) guard()
}

/**
 * An embedded page was closed, perhaps in the middle of a step. The browser tells of that step only later, so our entry
 * goes on top in any case.
 */
export function coverClosedFrame(): void {
  if (listening) guard()
  setTimeout(coverFrames, 500)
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
  globalThis.history.go(before - length - (isGuarded() ? 1 : 0))
  // A tab that knows no earlier page stays here, and must go on hearing of presses.
  setTimeout(() => {
    if (!isGuarded()) guard()
  }, 500)
}
