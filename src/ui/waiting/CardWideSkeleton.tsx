import type { DimensionValue, StyleProp, ViewStyle } from 'react-native'
import { Rect } from 'react-native-svg'
import { BaseSkeleton } from '@/ui/waiting/BaseSkeleton'

interface CardWideSkeletonProps {
  width?: DimensionValue
  height?: DimensionValue
  radius?: number
  style?: StyleProp<ViewStyle>
}

export const CardWideSkeleton = ({ width = '100%', height = 90, radius = 4, style }: CardWideSkeletonProps) => (
  <BaseSkeleton style={[{ width, height }, style]}>
    <Rect width="100%" height="100%" rx={radius} ry={radius} />
  </BaseSkeleton>
)
