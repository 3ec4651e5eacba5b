import { feature } from '@/data/navigation/feature'

export const activityFeature = feature(() => import('./screens'), {})
