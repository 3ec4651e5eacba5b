import { startTransition, useEffect, useState } from 'react'
import { untilItComes } from '@/device/system/lazyPart'
import { ahead } from '@/ui/waiting/ahead'

const below = ahead(() => untilItComes(() => import('../below')), 'page')

/** What follows the first screen of the home page, once it is there. */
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
