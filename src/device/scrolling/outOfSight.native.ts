import type { ViewStyle } from 'react-native'

export const outOfSight: ViewStyle = { display: 'none' }
