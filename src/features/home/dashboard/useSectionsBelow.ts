import { startTransition, useEffect, useState } from 'react'
import { loadWithRetry } from '@/device/system/lazyWithRetry'
import { preloadWhenIdle } from '@/ui/loading/preload'

const loader = preloadWhenIdle(() => loadWithRetry(() => import('../below')), 'page')

/** Loads the lower sections at once, for a user who scrolls before the app has been idle. */
export const preloadSectionsBelow = loader.preload

/**
 * Returns the lower sections of the home page. They are loaded when the first screen is rendered and the app is idle.
 */
export function useSectionsBelow() {
  const [module, setModule] = useState(loader.getLoaded)
  useEffect(() => {
    let isMounted = true
    loader.whenLoaded.then((loaded) => isMounted && startTransition(() => setModule(() => loaded)))
    return () => {
      isMounted = false
    }
  }, [])
  return module
}
