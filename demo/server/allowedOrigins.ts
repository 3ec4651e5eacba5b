/** The addresses of this machine, including the one by which an Android emulator reaches it (10.0.2.2). */
const LOCAL_ADDRESS = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\]|10\.0\.2\.2)(:\d+)?(\/|$)/

/**
 * Whether a request may be answered. Other websites in the same browser get no answer, as the demo page shows all
 * messages and sessions. Pages that the app embeds have the origin "null": they may send any request except to the demo
 * page.
 */
export function isAllowedOrigin({ url, headers }: Request): boolean {
  const origin = headers.get('origin')
  if (!LOCAL_ADDRESS.test(url)) return false
  return !origin || LOCAL_ADDRESS.test(origin) || (origin === 'null' && !new URL(url).pathname.startsWith('/demo'))
}
