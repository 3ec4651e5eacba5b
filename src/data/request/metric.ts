import { type HttpMethod, startHttpMetric } from '@/device/reports/firebase'

/**
 * Measures one exchange, without its parameters: they may name a person. Best effort: nothing of it ever touches the
 * request.
 */
export function startMetric(url = '', method = 'get'): { stop: (status?: number) => void } {
  const start = async () => startHttpMetric(url.replace(/\?.*/s, ''), method.toUpperCase() as HttpMethod)
  const started = start().catch(() => undefined)
  return {
    stop: (status) => {
      started
        .then((metric) => {
          if (status) metric?.setHttpResponseCode(status)
          return metric?.stop()
        })
        .catch(() => {})
    },
  }
}
