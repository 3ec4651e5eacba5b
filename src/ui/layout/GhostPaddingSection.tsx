import { View } from 'react-native'

/** Room at the end of scrolling content. */
export function GhostPaddingSection({ marginBottom = 100 }: { marginBottom?: number }) {
  return <View style={{ marginBottom }} />
}
