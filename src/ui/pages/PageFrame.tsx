import { type ReactNode, useState } from 'react'
import { StatusBar } from 'react-native'
import { AppHeader } from '@/ui/headers/AppHeader'
import type { AppHeaderType } from '@/ui/headers/AppHeader.types'
import { createFormPage, FormPageContext } from '@/ui/kit/formPage'
import { SafeArea } from '@/ui/kit/SafeArea'
import type { BoxStyle, HeaderOptions, PageNavigation } from './types'

interface Props {
  /** Keeps clear of the gesture bar; else the page reaches down to the screen's edge. */
  bottom?: boolean
  /** For a light page without a header: it keeps clear of the clock, and the clock is dark. */
  top?: boolean
  style?: BoxStyle
  testID?: string
  children?: ReactNode
}

/** A page's ground, clear of notch and gesture bar, within which buttons and fields know of each other. */
export function PageFrame({ bottom = true, top = false, style, testID, children }: Props) {
  const [page] = useState(createFormPage)
  return (
    <FormPageContext value={page}>
      <SafeArea
        edges={['right', 'left', ...(bottom ? (['bottom'] as const) : []), ...(top ? (['top'] as const) : [])]}
        style={[{ flex: 1 }, style]}
        testID={testID}
      >
        {top ? <StatusBar barStyle="dark-content" /> : null}
        {children}
      </SafeArea>
    </FormPageContext>
  )
}

interface HeaderProps {
  navigation?: PageNavigation
  options?: HeaderOptions | null
  type?: AppHeaderType
}

/** The header that a page asks for; none without options. */
export const PageHeader = ({ navigation, options, type = 'base' }: HeaderProps) =>
  options ? <AppHeader navigation={navigation} headerType={type} {...options} /> : null
