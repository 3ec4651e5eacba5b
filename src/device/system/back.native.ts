import { useEffectEvent, useLayoutEffect } from 'react'
import { BackHandler as System } from 'react-native'
import type { BackHandler } from '@/device/system/back.types'

export type { BackHandler }

/** The phone's back button: the newest subscriber is asked first. Returns the unsubscribe. */
export function onBack(handler: BackHandler): () => void {
  const subscription = System.addEventListener('hardwareBackPress', () => handler() === true)
  return () => subscription.remove()
}

/** Subscribes while the component is mounted and `enabled`, from the moment it can be seen. */
export function useBack(handler: BackHandler, enabled = true): void {
  const latest = useEffectEvent(handler)
  useLayoutEffect(() => (enabled ? onBack(() => latest()) : undefined), [enabled])
}

export const exitApp = (): void => System.exitApp()
