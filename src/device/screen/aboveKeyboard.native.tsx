import { createContext, use, useLayoutEffect } from 'react'
import type { ViewProps } from 'react-native'
import { KeyboardAvoidingView } from 'react-native-keyboard-controller'

/** Tells the space around that one more thing in it, or one less, gives way to the keyboard by itself. */
export const SpaceContext = createContext((_change: 1 | -1) => {})

export function useOwnSpace() {
  const tell = use(SpaceContext)
  useLayoutEffect(() => {
    tell(1)
    return () => tell(-1)
  }, [tell])
}

/** A view whose content ends where the keyboard begins. */
export const AboveKeyboard = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" {...props} />

/** The same, wherever on the screen it begins. */
export function PageAboveKeyboard(props: ViewProps) {
  useOwnSpace()
  return <KeyboardAvoidingView behavior="padding" automaticOffset {...props} />
}
