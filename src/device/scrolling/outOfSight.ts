import type { ViewStyle } from 'react-native'

/**
 * For what waits until somebody comes back to it. Unlike `display: none` it keeps the layout beneath, which else would be
 * measured and drawn anew on every way, and lets nothing there believe that it stands at the top of the page.
 */
export const outOfSight = { contentVisibility: 'hidden', visibility: 'hidden' } as ViewStyle
