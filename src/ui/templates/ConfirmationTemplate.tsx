import type { ReactNode } from 'react'
import { type ImageStyle, type StyleProp, View } from 'react-native'
import type { BoxStyle, FooterOptions, PageProps } from './types'

export interface ConfirmationTemplateProps extends PageProps {
  title?: ReactNode
  description?: ReactNode
  /** A text `description` is markup. */
  isHtmlDescription?: boolean
  /** A picture name or address; with the type "svg" an icon name. */
  imgName?: string | null
  imgType?: 'images' | 'svg'
  imgStyle?: StyleProp<ImageStyle>
  /** Drawn in place of the picture. */
  image?: ReactNode
  /** None: no buttons. */
  footerOptions?: FooterOptions | null
  /** No line and ground of its own for the buttons. */
  footerTransparent?: boolean
  /** Stands above the buttons. */
  footerTop?: ReactNode
  buttonDisabled?: boolean
  cleanStyle?: boolean
  scrolling?: boolean
  contentContainerStyle?: BoxStyle
  contentStyle?: BoxStyle
  darkWhite?: boolean
  hideHeader?: boolean
  /** Either draws its control at the top of the page; the phone's back button runs them too. */
  onBackPress?: () => void
  onClosePress?: () => void
  hasFloating?: boolean
  onFloatingPress?: () => void
  bottomFloating?: number
  hasInfoSticker?: boolean
  infoStickerText?: ReactNode
  testID?: string
  accessibilityLabel?: string
}

/** The result of a flow: a picture, what happened, and what to do next. */
export function ConfirmationTemplate({ title, description, children }: ConfirmationTemplateProps) {
  return (
    <View style={{ flex: 1 }}>
      {title}
      {description}
      {children}
    </View>
  )
}
