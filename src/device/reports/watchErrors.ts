/** Reports all uncaught errors and unhandled rejections. */
export function watchErrors(report: (error: unknown) => unknown): void {
  // Events without an error are browser warnings, or come from scripts of other origins.
  globalThis.addEventListener('error', ({ error }) => error && report(error))
  globalThis.addEventListener('unhandledrejection', ({ reason }) => report(reason))
}
