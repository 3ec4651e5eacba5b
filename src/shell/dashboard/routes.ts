import { feature, screen } from '@/data/navigation/feature'
import type { TabName } from '@/data/navigation/tabs'

/** One of its tabs. They open by their bare names, too. */
type DashboardParams = { screen?: TabName; params?: object; refresh?: boolean } | undefined

/** Only signed-in people get this far, so whoever signs in first need not wait for it. */
export const dashboardFeature = feature(() => import('./screens'), { Dashboard: screen<DashboardParams>() })
