type Load = (path: string) => Promise<unknown>

/**
 * Names the downloads that the web build fills. Nobody has to call these: others bring them along.
 * @public
 */
export const sharedDownloads = [
  () => import('./home'),
  () => import('./below'),
  () => import('./features'),
  () => import('./heavy'),
]

/** The browser fetches it beside the others, and runs it later. */
function fetchAhead(path: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path })
  link.onload = link.onerror = () => link.remove()
  document.head.append(link)
}

/**
 * The web build names a download together with the shared ones that it needs: "features.js|booking.js". Its own part runs
 * last: whoever asks for it a second time gets it as soon as that has run, and needs the others by then.
 */
export function joinDownloads() {
  const scope = globalThis as unknown as Record<string, unknown>
  const name = `${scope.__METRO_GLOBAL_PREFIX__ ?? ''}__loadBundleAsync`
  const load = scope[name] as Load | undefined
  if (!load) return
  scope[name] = async (path: string) => {
    const shared = path.split('|')
    const own = shared.pop() as string
    if (shared.length) fetchAhead(own)
    await Promise.all(shared.map((part) => load(part)))
    return load(own)
  }
}
