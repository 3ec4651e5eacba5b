import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'
import { CardsSkeleton } from './CardsSkeleton'
import { HeaderPanel } from './HeaderPanel'

export const VisitSkeleton = ({ picture }: { picture: string }) => (
  <HeaderPanel picture={picture}>
    <CardWideSkeleton height={22} width="70%" />
    <CardsSkeleton lines={[8, 6, 4]} />
  </HeaderPanel>
)
