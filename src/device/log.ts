/* Lines for whoever develops the app. A released build writes none, and nobody passes secrets or personal data here. */

export function consoleLog(...values: unknown[]): void {
  // biome-ignore lint/suspicious/noConsole: the one place that writes
  if (__DEV__) console.debug(...values)
}

export function consoleWarn(...values: unknown[]): void {
  // biome-ignore lint/suspicious/noConsole: the one place that writes
  if (__DEV__) console.warn(...values)
}
