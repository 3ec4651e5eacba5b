import { feature, screen } from '@/data/navigation/feature'

/** Only signed-in people get this far, so whoever signs in first need not wait for it. */
export const dashboardFeature = feature(() => import('./screens'), { Dashboard: screen() })
