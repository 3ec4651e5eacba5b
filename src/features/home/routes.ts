import { feature, screen } from '@/data/navigation/feature'

export const homeFeature = feature(() => import('./screens'), {
  DetailBanner: screen<{ id?: number | string } | undefined>(),
})
