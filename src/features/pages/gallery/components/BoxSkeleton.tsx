import { CardWideSkeleton } from '@/ui/loading/CardWideSkeleton'

export const BoxSkeleton = () => <CardWideSkeleton width={120} height={120} radius={16} />
