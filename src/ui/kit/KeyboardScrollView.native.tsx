import type { ReactNode, Ref } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import { KeyboardAvoidingView, KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller'

/** Around the whole app: it tells the pages where the keyboard stands. */
export const KeyboardHost = KeyboardProvider

const ROOM_BELOW_FIELD = 48

/** Scrolls the field that is typed in above the keyboard. */
export const KeyboardScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <KeyboardAwareScrollView bottomOffset={ROOM_BELOW_FIELD} {...(props as object)} />
)

/** Gives way to the keyboard, for pages whose content scrolls by itself. */
export const KeyboardSpace = ({ enabled, children }: { enabled?: boolean; children?: ReactNode }) => (
  <KeyboardAvoidingView behavior="padding" enabled={!!enabled} style={{ flex: 1 }}>
    {children}
  </KeyboardAvoidingView>
)
