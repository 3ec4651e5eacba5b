/** Returns the milliseconds of the fastest of 20 runs, as other processes may slow down some of them. */
export function fastestTime(run: () => unknown): number {
  const times = Array.from({ length: 20 }, () => {
    const start = performance.now()
    run()
    return performance.now() - start
  })
  return Math.min(...times)
}

const words = Array.from({ length: 10_000 }, (_, index) => String(index * 7919))

/** Returns how long this machine takes for a fixed piece of work, so that tests can judge times on any machine. */
export const referenceTime = () =>
  fastestTime(() => words.map((word) => word.replace(/\d(?=(\d{3})+$)/g, '$&.')).sort())
