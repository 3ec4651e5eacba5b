/** Measures one exchange. Best effort: nothing of it ever touches the request. */
export function startMetric(_url: string, _method: string): { stop: (status?: number) => void } {
  return { stop: () => {} }
}
