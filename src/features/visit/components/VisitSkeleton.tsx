import { View } from 'react-native'
import { appMetrics } from '@/ui/theme'
import { CardWideSkeleton } from '@/ui/waiting/CardWideSkeleton'
import { HeaderPanel } from './HeaderPanel'

const { rounded } = appMetrics

/** The page of a booking until it is there. */
export const VisitSkeleton = ({ picture }: { picture: string }) => (
  <HeaderPanel picture={picture}>
    <View role="status" accessibilityLabel="Memuat" />
    <CardWideSkeleton height={28} width="70%" radius={rounded.base} />
    <CardWideSkeleton height={260} radius={rounded.large} />
    <CardWideSkeleton height={180} radius={rounded.large} />
    <CardWideSkeleton height={180} radius={rounded.large} />
  </HeaderPanel>
)
