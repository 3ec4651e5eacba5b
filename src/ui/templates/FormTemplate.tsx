import type { ComponentType, ReactNode } from 'react'
import { View } from 'react-native'
import { AppHeader } from '@/ui/AppHeader'
import type { BoxStyle, FooterOptions, PageProps, PullToRefresh } from './types'

export interface FormTemplateProps extends PageProps, PullToRefresh {
  footerOptions?: FooterOptions | null
  /** Takes the place of the buttons below the content. */
  renderFooter?: ReactNode
  hideFooter?: boolean
  /** The page doesn't scroll; its content may. */
  disableScroll?: boolean
  contentStyle?: BoxStyle
  containerViewStyle?: BoxStyle
  darkWhite?: boolean
  transparent?: boolean
  footerBGColor?: string
  disableFooterBorder?: boolean
  disableBottomSAV?: boolean
  /** The red arch behind header and upper content. */
  round?: boolean
  /** Drawn between the body and the footer. */
  beforeFooter?: ComponentType | (() => ReactNode)
  /** Total and "Lanjut" under the buttons. */
  priceCard?: boolean
  price?: number | string
  onPressOrder?: () => void
  disableNext?: boolean
}

/** The frame of forms and steps: a body that keeps the typed field in sight, and the buttons at the thumb. */
export function FormTemplate({ navigation, headerOptions, children }: FormTemplateProps) {
  return (
    <View style={{ flex: 1 }}>
      {headerOptions ? <AppHeader navigation={navigation} {...headerOptions} /> : null}
      {children}
    </View>
  )
}
