import type { TipsType } from '@/helpers/enums'
import type { ServerFlag } from './profile/profile'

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

/** Tips for one page or kind of motorcycle matter. */
export interface TipsCategory {
  type: TipsType
  article_count: number | string
}

export interface BannerCategory {
  id: number
  name: string
}

export interface BannerItem {
  id: number
  banner_category_id: number
  title: string
  image: string
  is_ziruz?: ServerFlag
}

/** What a banner's button does: open an address, a page of the app, or one of a few tasks. */
interface BannerAction {
  type: 'link' | 'page' | 'action'
  link?: string
  link_type?: string
  /** The page's or the task's. */
  name?: string
  navigateParams?: Record<string, unknown>
}

/** Something that a banner promotes. */
export interface BannerProduct {
  id: number
  /** A kind of the catalogue: "motor", "sparepart" ... */
  category: string
  name: string
  image?: string
  /** Numbers, or numbers written as text. */
  price: number | string
  promo_price?: number | string | null
  exp_date?: string
  /** The motorcycle's variant, or the part's number in the shop. */
  catalogue_id?: number
  city_id?: number | string | null
  city?: Record<string, unknown>
  province?: Record<string, unknown>
}

/** A banner with all that its own page tells. */
export interface BannerDetail extends BannerItem {
  /** HTML. */
  description?: string
  /** The programme's last day. */
  exp_date?: string
  products?: BannerProduct[]
  /** What its button says. */
  action_text?: string
  navigateParams?: { action?: BannerAction }
}

/** A promotion that comes up over a page. */
export interface PopupBannerItem extends PopupAction {
  id: number
  banner_image?: string
  /** Older answers. */
  bannerImg?: string
  skip_text?: string
  action_text?: string
}

/** What the button of a popup or banner is for, as far as it is known before it is pressed. */
export interface PopupAction {
  id?: number | string
  type?: string
  action_name?: string
  is_ziruz?: unknown
  link?: string | null
  link_type?: string
  navigate?: string
  navigateTo?: string
  navigateParams?: unknown
}

/** A product of the home page's strips: a motorcycle (H1) or something of the parts shop (H3). */
export interface DashboardCatalogProduct {
  id: number
  type: 'H1' | 'H3'
  name: string
  category: string
  /** Motorcycles have a photo, the rest an image. */
  photo?: string
  image?: string
  price: number
  promo_price?: number
  is_promo?: ServerFlag
  is_riding_test?: ServerFlag
  catalogue_id: number
  variant_id?: number
  city_id?: number | string | null
  city?: { reference_id?: number | string }
}

/** Something that waits for the person: a motorcycle to complete, a service to rate ... */
export interface QuickAccessItem {
  id: number | string
  title: string
  subtitle: string
  action_type: string
  custom_param: Record<string, unknown>
  /** Its position in the list. */
  gIndex?: string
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
