import type { ReactNode, Ref } from 'react'
import { ScrollView, type ScrollViewProps, View } from 'react-native'

// The browser keeps the field that is typed in above its keyboard by itself.
export const KeyboardHost = ({ children }: { children?: ReactNode }) => children
export const KeyboardScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => <ScrollView {...props} />
export const KeyboardSpace = ({ children }: { enabled?: boolean; children?: ReactNode }) => (
  <View style={{ flex: 1 }}>{children}</View>
)
