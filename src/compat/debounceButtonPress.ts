const busyKeys = new Set<string>()

/**
 * Lets a press through and ignores the next ones until `wait` milliseconds have passed. Handlers with the same key
 * share that time, for buttons that must not be pressed right after each other. For a single button that sends
 * something use `blocking`. If the handler throws, the next press is let through.
 */
export const debounceButtonPress =
  <Args extends unknown[]>(handler: (...args: Args) => unknown, wait = 1000, key = 'default') =>
  (...args: Args): void => {
    if (busyKeys.has(key)) return
    handler(...args)
    busyKeys.add(key)
    setTimeout(() => busyKeys.delete(key), wait)
  }
