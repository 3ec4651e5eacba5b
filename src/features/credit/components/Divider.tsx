import { View } from 'react-native'
import { appColors, appMetrics } from '@/ui/theme'

/** Parts a page into its blocks. */
export const Divider = () => (
  <View style={{ height: appMetrics.gutter.small, backgroundColor: appColors.collection.verySoftGray }} />
)
