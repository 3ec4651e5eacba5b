import type { ViewStyle } from 'react-native'

export const hiddenPageStyle: ViewStyle = { display: 'none' }
