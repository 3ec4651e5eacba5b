import type { ServerFlag } from './profile/profile'

type Id = number | string

/** What a deal is in a flash sale. Its price counts while the sale runs and something is left. */
interface DealFlashSale {
  flash_sale_id: number
  flash_sale_item_id: number
  /** 1: running. -1: still to come. */
  status: number
  stock: number
  sold: number
  /** Price in points. */
  value?: number
  /** Seconds until it starts or ends, counted from the answer's arrival. */
  count: number
  /** The person has asked to be reminded of its start. */
  is_wishlist?: ServerFlag
}

/** What the cards and pages of every voucher read, whether it is a deal, a promo or one that somebody holds. */
export interface VoucherContent {
  name?: string
  image?: string
  /** The vendor's: an address, or a name of the picture list. */
  logo?: string
  /** The terms, as markup. */
  detail?: string
  expiry_date?: string
  /** Rupiah off a motorcycle or parts order; the price that goes along with a service booking. */
  price?: number
  /** How the parts shop takes `discount_value` off: a share of the total (0.1 is 10 %), or Rupiah. */
  discount_type?: 'percent' | 'rupiah' | (string & {})
  discount_value?: number
  code?: string | string[] | null
  deal_code?: string | string[] | null
  /** It asks for a least cost of the service; `msv_info` says which. */
  is_msv?: ServerFlag
  msv_info?: string | null
  msv_additional_info?: string | null
  additional_info?: string | null
  /** Listed, but of no use for this order. */
  is_disable?: ServerFlag
}

/** An item of the loyalty catalogue: bought with points, or taken with a code. */
export interface DealRecord extends VoucherContent {
  id: number
  /** Price in points. */
  point?: number
  /** Points that a deal of type "point" gives. */
  point_value?: number
  /** "point", "game", "torve", "belanja" ... */
  type?: string
  /** How it is handed over: "link", "qr" ... */
  redeem_type?: string
  category?: { id: number; name?: string }
  is_flashsale?: ServerFlag
  /** Its stock is asked for before it is bought. */
  is_product_flashsale?: ServerFlag
  flashsale?: DealFlashSale | null
}

/**
 * A voucher: one that the person holds (known by `inventory_id`, its texts lie in `deal.data`), or a promo for everybody
 * (known by `id`, with its texts on the record itself).
 */
export interface VoucherRecord extends VoucherContent {
  id?: Id
  inventory_id?: Id
  title?: string
  /** The order that it serves, a `VoucherTypes` value in any spelling; none is a service booking. */
  type?: string
  /** Its state, to be read. */
  status?: string
  /** Its state, a value of `voucherStatus`. */
  status_voucher?: number
  used_at?: string | null
  expired_at?: string | null
  /** It is good for this motorcycle only. */
  engine_number?: string | null
  qr_code?: string | null
  qr_string?: string | null
  /** It stands for this free-service coupon. */
  flag_kpb?: string | null
  voucher?: { code?: string | null; link?: string | null } | null
  deal?: { data?: DealRecord; msv_info?: string | null } | null
}

/** A category of the catalogue. */
export interface DealCategory {
  /** 0: the latest deals, which the older lists put first. */
  id: number
  name?: string
  /** The older catalogue's name for `name`. */
  category?: string
  /** A `VoucherTypeEnum` value, "merchant" or "all". */
  type?: string
  image?: string
  index?: number
}

/** A brand of one voucher category; for phone credit and e-money, whoever provides it. */
export interface VoucherBrand {
  id: number
  name: string
  image: string
  category_id: number
}

/** An amount of phone credit or e-money, and what it costs in points. */
export interface TopupNominal {
  id: Id
  product_id: Id
  code: string
  /** Rupiah. */
  value: number
  /** Price in points. */
  point: number
}

/** An amount for a phone number, which also names the account of an e-wallet. */
export interface TopupOrder extends TopupNominal {
  phone_number: string
}

/** A partner with deals of its own. */
export interface MerchantGroup {
  id: number
  name: string
  logo: string
}

/** The order in progress, as far as it decides which vouchers fit. `type` is "h1", "h2" or "h3". */
export interface VoucherQuestion {
  type?: string
  data?: Record<string, unknown>
}

export interface PromoQuestion extends Record<string, unknown> {
  type?: string
  code?: string
  max_price?: number
  is_show_disable?: boolean
}

/** What changes the vouchers of a booking that exists. */
export interface BookingVoucherUpdate {
  booking_state: 'checkin' | 'checkout'
  booking_update: 'update' | 'remove'
  booking_id?: Id | null
  voucher: { code: string | null; name: string | null; price: number | null }[]
}

export interface VoucherCount {
  voucher_count?: number
  /** The backend puts it on the order by itself. */
  auto_apply?: VoucherRecord | null
}

/** A deal paid with points; those for games say whose account it is for. */
export interface PointPurchase {
  item_id: Id
  pin?: string
  player_id?: string
  server_id?: string
  info?: string
}
