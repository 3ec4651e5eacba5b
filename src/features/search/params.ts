export interface ScanFailedParams {
  type?: 'addMotor' | 'oil' | 'merchant' | 'event'
  /** The refusal, or whatever else holds the backend's words. */
  params?: { message?: string | string[]; msg?: string } | null
}

export type SearchParams = { placeholder?: string } | undefined
