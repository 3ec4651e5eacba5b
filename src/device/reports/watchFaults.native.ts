/** The app ends with such an error: its report may take so long to leave. */
const PATIENCE = 2000

interface Engine {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean
    onUnhandled: (id: number, reason: unknown) => void
  }) => void
}

/** Tells of every error and rejection that nobody caught. While developing, React Native shows them itself. */
export function watchFaults(report: (error: unknown) => unknown): void {
  if (__DEV__) return
  const handle = ErrorUtils.getGlobalHandler()
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    const sent = report(error)
    if (!isFatal) return handle(error, isFatal)
    const late = new Promise((done) => setTimeout(done, PATIENCE))
    void Promise.race([sent, late]).then(() => handle(error, isFatal))
  })
  const { HermesInternal } = globalThis as { HermesInternal?: Engine }
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => report(reason),
  })
}
