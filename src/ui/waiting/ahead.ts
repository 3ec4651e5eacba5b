import { useEffect, useState } from 'react'
import { whenIdle } from '@/device/system/idle'

/**
 * A module that is too heavy for the start. It is fetched ahead when the app is idle; `now()` gives it once it is
 * there, so that a component can draw something plain until then.
 */
export function ahead<Module>(load: () => Promise<Module>) {
  let loaded: Module | undefined
  let loading: Promise<Module> | undefined
  const fetch = () => {
    loading ??= load().then(
      (module) => {
        loaded = module
        return module
      },
      (error) => {
        loading = undefined
        throw error
      },
    )
    return loading
  }
  const fetchQuietly = () => void fetch().catch(() => undefined)
  whenIdle(fetch, 'later')
  return { now: () => loaded, fetch, fetchQuietly }
}

/** The module, once it is there. Where it can't be had, its owner stays with the plain drawing. */
export function useAhead<Module>({ now, fetch }: ReturnType<typeof ahead<Module>>): Module | undefined {
  const [module, setModule] = useState(now)
  useEffect(() => {
    let wanted = true
    fetch().then(
      (loaded) => wanted && setModule(() => loaded),
      () => undefined,
    )
    return () => {
      wanted = false
    }
  }, [fetch])
  return module
}
