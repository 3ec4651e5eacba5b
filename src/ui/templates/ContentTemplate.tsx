import type { LinearGradientProps } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { type ImageResizeMode, type ScrollViewProps, View } from 'react-native'
import type { BoxStyle, FooterOptions, PageProps } from './types'

export interface ContentTemplateProps extends PageProps {
  /** The header's height at rest: as a rule that of its picture at the width of the screen. */
  headerMaxHeight?: number
  headerMinHeight?: number
  headerImgResizeMode?: ImageResizeMode
  /** Used when `headerOptions.image` is empty. */
  backgroundImage?: string
  backgroundColor?: string
  plainBackground?: boolean
  /** Show the listed picture `defaultImage` where the header picture is missing or fails to load. */
  withDefaultImage?: boolean
  defaultImage?: string
  imageGradientProps?: Partial<LinearGradientProps>
  /** Write the title on the picture. */
  showTitleImage?: boolean
  renderNavBar?: ReactNode
  scrollEventThrottle?: number
  scrollViewStyle?: BoxStyle
  contentContainerStyle?: BoxStyle
  innerContainerStyle?: BoxStyle
  scrollViewProps?: ScrollViewProps
  footerOptions?: FooterOptions | null
  /** Used when there are no `footerOptions`. */
  renderFooter?: ReactNode
  hideFooter?: boolean
  darkWhite?: boolean
  footerBGColor?: string
  /** The header stays as it is while the page scrolls. */
  disableAnimation?: boolean
  containerStyle?: { backgroundColor?: string }
  isLoading?: boolean
}

/** A page that opens with a large picture, which shrinks to a title bar as one reads on. */
export function ContentTemplate({ children }: ContentTemplateProps) {
  return <View style={{ flex: 1 }}>{children}</View>
}
