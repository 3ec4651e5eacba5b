import { startTransition, useEffect, useState } from 'react'
import { untilItComes } from '@/device/system/lazyPart'
import { ahead } from '@/ui/waiting/ahead'

const below = ahead(() => untilItComes(() => import('../below')), 'page')

/** For whoever scrolls before the app has found a quiet moment. */
export const hurryBelow = below.fetchQuietly

/** What follows the first screen of the home page: it comes as soon as that one stands and nothing else happens. */
export function useBelow() {
  const [module, setModule] = useState(below.now)
  useEffect(() => {
    let isWanted = true
    below.there.then((loaded) => isWanted && startTransition(() => setModule(() => loaded)))
    return () => {
      isWanted = false
    }
  }, [])
  return module
}
