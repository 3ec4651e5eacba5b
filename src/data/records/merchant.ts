import type { ServerFlag } from './profile/profile'

type Id = number | string

/** A partner's shop that has something for members. Lists carry fewer fields than its own page. */
export interface MerchantRecord {
  id: Id
  name: string
  /** The picture's address. */
  image?: string
  logo?: { image?: string } | null
  category?: { name?: string } | null
  /** What it offers, in a few words. */
  type?: string
  /** The offer's last day. */
  end_date?: string | null
  /** Of the nearest branch, as markup. */
  address?: string | null
  latitude?: Id | null
  longitude?: Id | null
  total_branch?: number
  /** Markup. */
  promo?: string | null
  description?: string | null
  deals?: MerchantDeal[]
  /** Offered by the number 1 only. */
  button?: { scan_qr_code?: number; show_qr_code?: number } | null
  /** The text of the code that the person shows there. */
  entry_qr?: string
  /** Receipts earn points. */
  is_upload_trx?: ServerFlag
}

/** A deal of the catalogue that this merchant takes. */
export interface MerchantDeal {
  id: Id
  name: string
  /** To be read as it stands. */
  expired_at?: string | null
  /** 1: it can be claimed now. */
  is_button_active?: number
}

export interface MerchantBranch {
  id: Id
  name: string
  /** Markup. */
  address?: string
  /** To be read as it stands. */
  distance?: string
  latitude?: Id | null
  longitude?: Id | null
}

export interface MerchantCategory {
  id: number
  name: string
}

/** A visit that the merchant has confirmed. */
export interface MerchantVisit {
  id: number
  transaction_code?: string
}

/** What narrows the lists of merchants. */
export interface MerchantListQuery {
  category_id?: Id
  region_id?: Id
  /** 1: those that the person may like come first. */
  personalization: 0 | 1
  keywords?: string
  lat?: number | string | null
  lon?: number | string | null
}
