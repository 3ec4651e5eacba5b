import { feature, screen } from '@/data/navigation/feature'

export const locationFeature = feature(() => import('./screens'), {
  SelectMapPinPoint: screen({ internal: true }),
})
