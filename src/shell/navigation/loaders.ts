import type { ScreenModule } from '@/data/navigation/feature'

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
type FeatureLoader = ReturnType<typeof featureLoader>

const byRoute = new Map<string, FeatureLoader>()

/** Every route says with which download it comes. */
export const setLoader = (route: string, loader: FeatureLoader) => {
  byRoute.set(route, loader)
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
