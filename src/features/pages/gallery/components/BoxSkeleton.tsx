import { CardWideSkeleton } from '@/ui/waiting/CardWideSkeleton'

export const BoxSkeleton = () => <CardWideSkeleton width={120} height={120} radius={16} />
