import { type ReactNode, type Ref, useEffect, useState } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import { KeyboardAvoidingView, KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller'
import { SpaceContext, useOwnSpace } from '@/device/screen/aboveKeyboard.native'

/**
 * Around all pages: it tells them where the keyboard stands. What it needs is large, so it comes in the second frame, once the
 * first requests are on their way.
 */
export function KeyboardHost({ children }: { children: ReactNode }) {
  const [isTime, setTime] = useState(false)
  useEffect(() => setTime(true), [])
  return isTime ? <KeyboardProvider>{children}</KeyboardProvider> : null
}

const ROOM_BELOW_FIELD = 48

/** Scrolls the field that is typed in above the keyboard. */
export function KeyboardScrollView(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  useOwnSpace()
  return <KeyboardAwareScrollView bottomOffset={ROOM_BELOW_FIELD} {...(props as object)} />
}

/**
 * Gives way to the keyboard, for pages whose content scrolls by itself. Around a `KeyboardScrollView` it stays as it
 * is: else the page's buttons would rise over the field that was just scrolled above the keyboard.
 */
export function KeyboardSpace({ enabled, children }: { enabled?: boolean; children?: ReactNode }) {
  const [scrollers, setScrollers] = useState(0)
  const [tell] = useState(() => (change: 1 | -1) => setScrollers((count) => count + change))
  return (
    <SpaceContext value={tell}>
      <KeyboardAvoidingView behavior="padding" enabled={!!enabled && !scrollers} style={{ flex: 1 }}>
        {children}
      </KeyboardAvoidingView>
    </SpaceContext>
  )
}
