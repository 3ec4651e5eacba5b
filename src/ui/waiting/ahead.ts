import { startTransition, useEffect, useState } from 'react'
import { whenIdle } from '@/device/system/idle'
import { nextTask } from '@/device/system/nextTask'

/**
 * A module that is too heavy for the start. It is fetched ahead when the app is idle; `now()` gives it once it is
 * there, so that a component can draw something plain until then.
 */
export function ahead<Module>(load: () => Promise<Module>, rank: Parameters<typeof whenIdle>[1] = 'later') {
  let loaded: Module | undefined
  let loading: Promise<Module> | undefined
  let tell: (module: Module) => void
  const there = new Promise<Module>((resolve) => {
    tell = resolve
  })
  const fetch = () => {
    loading ??= nextTask()
      .then(load)
      .then(
        (module) => {
          loaded = module
          tell(module)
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
  whenIdle(fetch, rank)
  /** `there` comes with the module, whoever fetches it. */
  return { now: () => loaded, there, fetch, fetchQuietly }
}

/** The module, once it is there. Where it can't be had, its owner stays with the plain drawing. */
export function useAhead<Module>({ now, there, fetchQuietly }: ReturnType<typeof ahead<Module>>): Module | undefined {
  const [module, setModule] = useState(now)
  useEffect(() => {
    let wanted = true
    fetchQuietly()
    there.then((loaded) => wanted && startTransition(() => setModule(() => loaded)))
    return () => {
      wanted = false
    }
  }, [there, fetchQuietly])
  return module
}
