/** A tile of the home page's menu. */
export interface TileMenuItem {
  id: number
  label: string
  /** A name in the app's picture list, or an address. */
  icon: string
  order: number
  info_tag: string
  badge_free_text?: string
  customStyle?: Record<string, string | number>
  category: { label?: string; group_order?: number }
  action: { type: string; target: string; params: Record<string, unknown> }
}

export interface BannerCategory {
  id: number
  name: string
}

export interface BannerRecord {
  id: number
  banner_category_id: number
  title: string
  image: string
  is_ziruz?: boolean
  /** HTML. */
  description: string
  exp_date: string
  action: { type: 'page' | 'link' | 'action'; name?: string; link?: string; navigateParams?: Record<string, unknown> }
}

/** Something that waits for the person: a motorcycle to complete, a service to rate ... */
export interface QuickAccessItem {
  id: number | string
  title: string
  subtitle: string
  action_type: string
  custom_param: Record<string, unknown>
}

/** The dealer network's thanks for a new motorcycle, with the workshop that looks after it. */
export interface AppreciationRecord {
  name: string
  address: string
  city_name: string
  province_name: string
  phone_number: string
  sms: string
  is_year_passed: 0 | 1
}
