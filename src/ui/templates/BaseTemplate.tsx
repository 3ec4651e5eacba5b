import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppHeader } from '@/ui/AppHeader'
import type { BoxStyle, PageProps, PullToRefresh, ScrollHandler, ScrollRef } from './types'

export interface BaseTemplateProps extends PageProps, PullToRefresh {
  /** The body scrolls; else it fills the page and its child may scroll. */
  scrolling?: boolean
  scrollingContainerType?: 'scrollview' | 'awk-scrollview' | 'flatlist'
  scrollViewRef?: ScrollRef
  contentContainerStyle?: BoxStyle
  /** The view around the children of a scrolling body. */
  contentStyle?: BoxStyle
  /** The body that doesn't scroll. */
  style?: BoxStyle
  /** Only the "flatlist" body tells of its scrolling. */
  onScroll?: ScrollHandler
  /** Stays under the body. */
  footer?: ReactNode
  /** Off-white ground. */
  darkWhite?: boolean
  savBGColor?: string
  /** A red band behind header and upper half. */
  addBg?: boolean
  /** The page reaches down to the screen's edge. */
  disableBottomSAV?: boolean
  hideNetworkLog?: boolean
}

/** The frame of most screens: header, body, and a footer that stays. */
export function BaseTemplate({ navigation, headerOptions, children, footer }: BaseTemplateProps) {
  return (
    <View style={{ flex: 1 }}>
      {headerOptions ? <AppHeader navigation={navigation} {...headerOptions} /> : null}
      {children}
      {footer}
    </View>
  )
}
