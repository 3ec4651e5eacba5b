import type { ViewStyle } from 'react-native'

/**
 * Hides a page until the user returns to it. Unlike `display: none`, this keeps the layout, which would otherwise be
 * computed again on each return, and the scroll positions.
 */
export const hiddenPageStyle = { contentVisibility: 'hidden', visibility: 'hidden' } as ViewStyle
