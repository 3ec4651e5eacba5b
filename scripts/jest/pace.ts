/** Milliseconds in the fastest of many runs: others may be busy on the machine. */
export function fastest(run: () => unknown): number {
  const times = Array.from({ length: 20 }, () => {
    const start = performance.now()
    run()
    return performance.now() - start
  })
  return Math.min(...times)
}

const words = Array.from({ length: 10_000 }, (_, index) => String(index * 7919))

/** How long this machine takes for a piece of work that never changes: what is slow is slow beside it, on any machine. */
export const pace = () => fastest(() => words.map((word) => word.replace(/\d(?=(\d{3})+$)/g, '$&.')).sort())
