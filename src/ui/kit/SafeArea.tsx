import { use } from 'react'
import { View, type ViewProps } from 'react-native'
import { type Edge, type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context'

const NONE: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 }

/** What notch, status bar and gesture bar take of the screen; nothing outside the running app. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? NONE

/** Lets the ground of a bar reach under the gesture bar, which its page keeps clear of. */
export function useReachDown(paddingBottom: number) {
  const { bottom } = useInsets()
  return { marginBottom: -bottom, paddingBottom: paddingBottom + bottom }
}

const PADDINGS = { top: 'paddingTop', right: 'paddingRight', bottom: 'paddingBottom', left: 'paddingLeft' } as const

/** A view that keeps its content clear of these edges while its ground reaches under them. */
export function SafeArea({ edges, style, ...props }: ViewProps & { edges: Edge[] }) {
  const insets = useInsets()
  return <View {...props} style={[style, Object.fromEntries(edges.map((edge) => [PADDINGS[edge], insets[edge]]))]} />
}
