import type { FaqRecord } from './help'
import type { Reply } from './reply'

type Id = number | string

/** A kind of results, headed by its label. */
export interface SearchCategory {
  label: string
  value: string
  /** How many results of this kind a search found. */
  count?: number
  weight?: number
}

export interface SearchHitData {
  id?: Id
  name?: string
  title?: string
  description?: string | null
  /** The address of its picture. */
  image?: string | null
  image_url?: string | null
  // A page of the app
  /** The name of its route. */
  path?: string
  // A product
  /** "H1": a motorcycle. */
  type?: string
  category?: string
  category_name?: string
  is_riding_test?: boolean | number
  // A workshop
  torve_vtk_code?: string
  // An event or an offer
  start_date?: string | null
  end_date?: string | null
  // A question of the help centre
  code?: string
  question?: string
  answer?: string
  detail?: FaqRecord['detail']
  category_code?: Id
  sub_category_code?: Id
}

/** Something that can be found. */
export interface SearchIndexEntry {
  category: string
  /** What keywords are looked for in. */
  search?: string
  data: SearchHitData
}

/** Everything that can be found in one region. */
export interface SearchIndex {
  meta?: { categories?: SearchCategory[] }
  items?: SearchIndexEntry[]
}

/** Something that the person bought or booked last. */
export interface LastTransactionItem {
  id: Id
  type?: string
  name?: string | null
  description?: string | null
  data?: { id?: Id }
}

/** A result of the search that runs at the backend. */
export interface GlobalSearchRow {
  name: string
  description?: string
  type: string
  data?: { id?: Id }
}

/** What a scanned code turned out to be. */
export interface QrClassification {
  type?: string
  // biome-ignore lint/suspicious/noExplicitAny: each type has a record of its own
  data?: any
  /** The dealer that sold the motorcycle. */
  md?: string
  title?: string
  msg?: string
  voucherAvailable?: number
  qr_string?: string
  event_id?: Id
}

export type QrGlobalResult = Reply<QrClassification | null>

export interface QrQuestion {
  qr_data: string | { qr_url: string }
  device_id: string
  latitude: number | null
  longitude: number | null
}
