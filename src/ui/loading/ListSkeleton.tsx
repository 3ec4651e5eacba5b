import type { DimensionValue, StyleProp, ViewStyle } from 'react-native'
import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'

interface ListSkeletonProps {
  width?: DimensionValue
  height?: DimensionValue
  style?: StyleProp<ViewStyle>
}

export const ListSkeleton = ({ height = 80, ...props }: ListSkeletonProps) => (
  <CardWideSkeleton height={height} {...props} />
)
