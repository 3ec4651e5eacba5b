import type { ViewProps } from 'react-native'
import { KeyboardAvoidingView } from 'react-native-keyboard-controller'

/** A view whose content ends where the keyboard begins. */
export const AboveKeyboard = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" {...props} />
