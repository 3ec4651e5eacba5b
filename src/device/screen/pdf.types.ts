import type { StyleProp, ViewStyle } from 'react-native'

export interface PdfProps {
  url: string
  headers?: Record<string, string>
  /** Name under which the phone keeps the document. */
  cacheName?: string
  /** The document is there; `path` is the local copy. */
  onLoad?: (path: string) => void
  onError?: (message: string) => void
  style?: StyleProp<ViewStyle>
}
