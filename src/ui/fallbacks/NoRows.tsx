import type { ReactElement } from 'react'
import { LoadFailed } from '@/ui/fallbacks/LoadFailed'

interface NoRowsProps {
  /** What brings the rows. */
  query: { data?: unknown; error: unknown; refetch: () => unknown }
  /** Until the first answer. */
  waiting: ReactElement
  /** Answered, and there are none. */
  children: ReactElement
}

/** Stands in the place of a list's rows: they are on their way, can't be had, or there are none. */
export function NoRows({ query, waiting, children }: NoRowsProps) {
  if (query.data) return children
  return query.error ? <LoadFailed error={query.error} onRetry={query.refetch} /> : waiting
}
