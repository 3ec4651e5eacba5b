import type { Feature, RouteTable, ScreenModule } from '@/data/navigation/feature'
import type { TabName } from '@/data/navigation/tabs'
import { features } from '@/shell/navigation/features'

type Loaded = { state: 'loading' } | { state: 'failed' } | { state: 'ready'; screens: ScreenModule }

/** The screens of one feature: asked for once, shared by all its routes, asked for again after a failure. */
export const featureLoader = (load: () => Promise<ScreenModule>) => {
  let loaded: Loaded | undefined
  const listeners = new Set<() => void>()
  const settle = (next: Loaded) => {
    loaded = next
    for (const listener of listeners) listener()
  }
  const start = () => {
    if (loaded && loaded.state !== 'failed') return
    settle({ state: 'loading' })
    load().then(
      (screens) => settle({ state: 'ready', screens }),
      () => settle({ state: 'failed' }),
    )
  }
  return {
    start,
    read: (): Loaded => {
      if (!loaded) start()
      return loaded as Loaded
    },
    /** What is there, without asking for it. */
    peek: () => (loaded?.state === 'ready' ? loaded.screens : undefined),
    subscribe: (listener: () => void) => {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
  }
}
export type FeatureLoader = ReturnType<typeof featureLoader>

/** Each tab is the export of the tab's name in the screens of this feature. */
const tabFeatures: Record<TabName, keyof typeof features> = {
  Landing: 'homeFeature',
  Activity: 'activityFeature',
  Services: 'bookingFeature',
  Find: 'finderFeature',
  Profile: 'profileFeature',
}

const byRoute = new Map<string, FeatureLoader>()
for (const [key, { load, routes }] of Object.entries(features) as [string, Feature<RouteTable>][]) {
  const loader = featureLoader(load)
  for (const name of Object.keys(routes)) byRoute.set(name, loader)
  for (const [tab, feature] of Object.entries(tabFeatures)) if (feature === key) byRoute.set(tab, loader)
}

export const screensOf = (route: string): FeatureLoader => {
  const loader = byRoute.get(route)
  if (!loader) throw new Error(`No feature has a route ${route}`)
  return loader
}

/** Fetches the screens of these routes ahead. */
export const prefetchScreens = (routes: readonly string[]) => {
  for (const route of routes) byRoute.get(route)?.start()
}
