import { useEffectEvent, useLayoutEffect } from 'react'
import type { BackHandler } from '@/device/system/back.types'

export type { BackHandler }

/*
 * The browser's back button as a phone's back button. Some entries of our own lie on top of the page's first one in the
 * history: going back takes one away, which tells us of the press, and it is put back as soon as somebody handled it.
 */
const handlers: BackHandler[] = []
let listening = false

/** On a slow phone so many presses may come before the first is answered. One that finds no entry of ours leaves the app. */
const SPARE = 4
/** Tells our newest entry from those that ended up below it. */
let newest = 0
/** How long the history was before our first entry, and with the newest one. */
let before = 0
let length = 0
let leaving = false

interface Guard {
  rodanaBack?: number
  /** Its place among ours, counted from below. */
  place?: number
}
const entry = (): Guard => globalThis.history?.state ?? {}
const guardOf = () => entry().rodanaBack ?? 0
const placeOf = () => entry().place ?? 0
const isGuarded = () => guardOf() > 0 && guardOf() === newest

/** Puts back what is missing; at least one, on top of whatever an embedded page has left. */
function guard() {
  for (let place = Math.min(placeOf() + 1, SPARE); place <= SPARE; place++) {
    newest += 1
    globalThis.history.pushState({ rodanaBack: newest, place } satisfies Guard, '')
  }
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
  if (isGuarded() || leaving) return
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
  before = length - placeOf()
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

/** Leaves the page for the one before it. Where there is none, the next press closes the tab. */
export function exitApp(): void {
  const above = isGuarded() ? 0 : Math.max(SPARE - placeOf(), 1)
  const steps = Math.max(before - 1, 1) - (length - above)
  leaving = true
  if (steps) globalThis.history.go(steps)
  // Whoever stays must go on being heard.
  setTimeout(() => {
    leaving = false
    if (!isGuarded()) guard()
  }, 500)
}
