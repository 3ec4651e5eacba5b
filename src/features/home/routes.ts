import { feature, screen } from '@/data/navigation/feature'

/** The home tab. Everybody waits for it, so it comes alone. */
export const homeFeature = feature(() => import('./screens'), {})

export const bannerFeature = feature(() => import('./banner/screens'), {
  DetailBanner: screen<{ id?: number | string } | undefined>(),
})
