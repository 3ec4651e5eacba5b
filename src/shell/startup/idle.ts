/** Runs once the app has nothing better to do: nothing of this may delay the first screen. */
export const whenIdle = (task: () => void) => {
  if (typeof globalThis.requestIdleCallback === 'function') globalThis.requestIdleCallback(task, { timeout: 5000 })
  else setTimeout(task, 1500)
}
