import type { ReactNode } from 'react'
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'

/** What the one modal of the app can show. A modal hides before any of its handlers runs. */
export interface ModalOptions {
  /** Heading; bold markup is honoured. */
  title?: ReactNode
  /** Body; a text is centred with bold markup, an element is drawn as it is. */
  text?: ReactNode
  /** Name of a picture, or its web address. */
  iconName?: string
  iconStyle?: StyleProp<ImageStyle>
  resizeMode?: 'contain' | 'cover' | 'stretch'
  buttonText?: string
  /** Runs for the single button and for the finished slider. */
  onButtonPress?: () => void
  buttonYes?: string
  onButtonPressYes?: () => void
  buttonNo?: string
  onButtonPressNo?: () => void
  /** Runs when a bottom sheet is dragged closed. */
  onModalClose?: () => void
  popupType?: 'default' | 'bottom-sheet'
  sheetDismissable?: boolean
  adContent?: ReactNode
  footerText?: string
  /** Called as it is: it has to hide the modal itself. */
  footerAction?: () => void
  bgTheme?: 'dark'
  customBgColor?: string
  customBgImage?: string
  hasSliderBtn?: boolean
  buttonStyle?: StyleProp<ViewStyle>
  buttonTextStyle?: StyleProp<TextStyle>
  buttonYesTestID?: string
  buttonNoTestID?: string
  handlePressClose?: () => void
}
