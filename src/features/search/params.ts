import type { Failure } from '@/data/records/reply'

export interface ScanFailedParams {
  type?: 'addMotor' | 'oil' | 'merchant' | 'event'
  /** Why it was refused, or got no answer. */
  params?: Failure | null
}

export type SearchParams = { placeholder?: string } | undefined
