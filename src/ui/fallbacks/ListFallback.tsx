import type { ReactElement } from 'react'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'

interface ListFallbackProps {
  /** The query that loads the rows. */
  query: { data?: unknown; error: unknown; refetch: () => unknown }
  /** Shown until the first answer. */
  skeleton: ReactElement
  /** Shown when the answer has no rows. */
  children: ReactElement
}

/** Shown in place of a list's rows: loading, failed or empty. */
export function ListFallback({ query, skeleton, children }: ListFallbackProps) {
  if (query.data) return children
  return query.error ? <LoadFailed error={query.error} onRetry={query.refetch} /> : skeleton
}
