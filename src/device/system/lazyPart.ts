import { lazy } from 'react'

const AGAIN = 3000
/** What a newer release has removed never comes: it is asked for ever more rarely. */
const RAREST = 60_000

export async function untilItComes<Module>(load: () => Promise<Module>): Promise<Module> {
  for (let pause = AGAIN; ; pause = Math.min(pause * 2, RAREST))
    try {
      return await load()
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause))
    }
}

/**
 * React's `lazy` for parts of a page. React keeps a failure for good, and with it the page stays broken; here a download
 * that got lost is asked for until it comes.
 */
export const lazyPart: typeof lazy = (load) => lazy(() => untilItComes(load))
