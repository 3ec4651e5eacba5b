import type { ReactNode } from 'react'
import type { Animated } from 'react-native'

/** What a tab bar is given to draw and to steer. */
export interface TabBarProps {
  tabs: ReactNode[]
  activeTab: number
  goToPage: (page: number) => void
  /** The position in pages, fractional while the pages move. */
  scrollValue: Animated.Value
}
