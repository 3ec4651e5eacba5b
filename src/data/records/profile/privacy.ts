export interface PrivacyPolicyDocument {
  /** As HTML. */
  privacy_policy: string
  version: string
}

/** One state of the privacy notice. */
export interface PrivacyPolicyVersion {
  id: number | string
  /** What changed. */
  description: string
  created_at: string
}

/** What a person can ask a copy of: the profile, and the dealings in each line of business. */
export type DataKind = 'profile' | 'h1' | 'h2' | 'h3'

export interface DownloadDataScope {
  execute: boolean
  range_date_code: null
  /** "2026-12-22"; the profile has no dates. */
  start_date: string | null
  end_date: string | null
}

export type DownloadDataRequest = Record<DataKind, DownloadDataScope>
