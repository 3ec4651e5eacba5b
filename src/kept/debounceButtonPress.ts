const busy = new Set<string>()

/**
 * For buttons that must not be pressed one right after the other; `blocking` is for a single one that sends something.
 * Lets a press through and drops the next ones until `wait` milliseconds have passed. Handlers with the same key share
 * that time. A handler that throws leaves the key free.
 */
export const debounceButtonPress =
  <Args extends unknown[]>(handler: (...args: Args) => unknown, wait = 1000, key = 'default') =>
  (...args: Args): void => {
    if (busy.has(key)) return
    handler(...args)
    busy.add(key)
    setTimeout(() => busy.delete(key), wait)
  }
