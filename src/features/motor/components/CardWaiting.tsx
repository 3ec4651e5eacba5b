import { CardWideSkeleton } from '@/ui/waiting/CardWideSkeleton'
import { CardInfo } from './CardInfo'

/** In the place of a fact that is still loading. */
export const CardWaiting = () => <CardInfo header={<CardWideSkeleton height={36} radius={8} />} />
