import type { ScreenModule } from '@/data/navigation/feature'

type Loaded = { state: 'loading' } | { state: 'failed' } | { state: 'ready'; screens: ScreenModule }

/** The screens of one feature: asked for once, shared by all its routes, asked for again after a failure. */
export const featureLoader = (load: () => Promise<ScreenModule>) => {
  let loaded: Loaded | undefined
  let settled: Promise<void> | undefined
  const listeners = new Set<() => void>()
  const tell = () => {
    for (const listener of listeners) listener()
  }
  const settle = (next: Loaded) => {
    loaded = next
    tell()
  }
  /** Resolves once they are there, or known not to come. */
  const start = () => {
    if (settled && loaded?.state !== 'failed') return settled
    loaded = { state: 'loading' }
    // One page begins it while it is being drawn: others hear of it afterwards.
    queueMicrotask(tell)
    settled = load().then(
      (screens) => settle({ state: 'ready', screens }),
      () => settle({ state: 'failed' }),
    )
    return settled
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

/** Fetches the screens of these routes ahead. Resolves once that is settled, one way or the other. */
export const prefetchScreens = (routes: readonly string[]) =>
  Promise.all(routes.map((route) => byRoute.get(route)?.start()))
