import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface WebPageHandle {
  reload: () => void
  /** Runs a script in the page. A browser allows that only in pages that the app loaded by itself. */
  runScript: (script: string) => void
}

export interface PageState {
  url: string
  title?: string
  canGoBack?: boolean
  loading?: boolean
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>
  /** An http(s) address. */
  url?: string
  /** The page itself, instead of an address. */
  html?: string
  headers?: Record<string, string>
  /** Runs in every page after it has loaded. */
  script?: string
  onLoadStart?: () => void
  onLoadEnd?: () => void
  onLoadError?: (message: string) => void
  /** A text that the page posted, and the address it came from. */
  onMessage?: (text: string, from: string) => void
  /** Every address that the page goes to; in the browser only pages that tell it (`PAGE_BRIDGE`). */
  onNavigationStateChange?: (state: PageState) => void
  /** How far the page was scrolled. One that can't tell counts as read to its end. */
  onScroll?: (scroll: { offset: number; visible: number; content: number }) => void
  /** Size of the texts in percent. */
  textZoom?: number
  scrollEnabled?: boolean
  /** Both on, unless switched off. */
  javaScriptEnabled?: boolean
  domStorageEnabled?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}
