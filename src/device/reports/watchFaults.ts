/** Tells of every error and rejection that nobody caught. */
export function watchFaults(report: (error: unknown) => unknown): void {
  // Without an error the browser only remarks on something, or a foreign script broke.
  globalThis.addEventListener('error', ({ error }) => error && report(error))
  globalThis.addEventListener('unhandledrejection', ({ reason }) => report(reason))
}
