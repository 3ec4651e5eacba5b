import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'
import { CardInfo } from './CardInfo'

/** Shows a placeholder for a row that is still loading. */
export const CardInfoSkeleton = () => <CardInfo header={<CardWideSkeleton height={36} radius={8} />} />
