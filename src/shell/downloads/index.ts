type Load = (path: string) => Promise<unknown>

/** Names the downloads that the web build fills. Nobody has to call these: others bring them along. */
export const sharedDownloads = [
  () => import('./home'),
  () => import('./below'),
  () => import('./features'),
  () => import('./heavy'),
]

/** The web build names a download together with the shared ones that it needs: "features.js|booking.js". */
export function joinDownloads() {
  const scope = globalThis as unknown as Record<string, unknown>
  const name = `${scope.__METRO_GLOBAL_PREFIX__ ?? ''}__loadBundleAsync`
  const load = scope[name] as Load | undefined
  if (load) scope[name] = (path: string) => Promise.all(path.split('|').map(load))
}
