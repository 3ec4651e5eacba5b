import type { TypeCatalog } from '@/helpers/enums'
import type { Amount } from '@/helpers/numbers'
import type { WishlistItem } from './catalogue'
import type { TorveRecord } from './finder'
import type { ServerFlag } from './profile/profile'
import type { VoucherRecord } from './voucher'

type Id = number | string

/** What the parts shop sells. */
export type ShopKind = Exclude<TypeCatalog, 'motor'>

/** What an article is in a flash sale. The low price counts while the sale runs and something is left. */
export interface FlashSaleState {
  flash_sale_id: number
  /** The article's entry in the sale: reminders name it. */
  flash_sale_item_id: number
  /** 1: running. -1: still to come. */
  status: number
  stock: number
  sold: number
  value: number
  original_value: number
  /** Per cent. */
  discount: number
  /** Seconds until it starts or ends, counted from the answer's arrival. */
  count: number
  /** The person has asked to be reminded of its start. */
  is_wishlist?: ServerFlag
}

interface ShopPromo {
  is_active?: ServerFlag
  promo?: Amount
}

/** An article of the parts shop. Lists give the first half and `qty_on_cart`. */
export interface CatalogH3Product {
  id: number
  name: string
  category: string
  part_number?: string | null
  price: Amount
  promo?: ShopPromo | null
  image?: string | null
  is_new_product?: ServerFlag
  /** How many of it the person's cart holds. */
  qty_on_cart?: number

  is_flashsale?: ServerFlag
  /** Its flash sale is shown, and asked about before it goes into the cart. */
  is_product_flashsale?: ServerFlag
  flashsale?: FlashSaleState | null
  /** "S-XL" or "S, M & L"; "-" and "NULL" mean none. */
  size?: string | null
  /** Sizes that one may choose, but need not. */
  catalogue_size?: { name: string }[] | string | null
  motor_type?: string | string[] | null
  /** Only for those who have an electric motorcycle. */
  is_ev?: ServerFlag
  is_in_wishlist?: Partial<WishlistItem> | null
  images?: string[]
  /** HTML, or "NULL". */
  description?: string | null
  specification?: string | null
}

/** A page of a list. */
export interface PageMeta {
  pagination: { current_page: number; total_pages: number; total: number }
}

/** An article that fits a motorcycle. */
export interface RecommendedItem {
  id: number
  category: string
  name: string
  image?: string | null
  price: Amount
  promo?: { promo: number } | null
}

export interface Recommendations {
  motorcycle_name?: { name?: string } | string | null
  recommended_item?: RecommendedItem[] | null
}

/** A line of the cart, as the backend keeps it. */
export interface CartLine {
  id: number
  /** The article. */
  catalogues_id: number
  name?: string | null
  qty: number
  size?: string | null
  price: Amount
  promo?: ShopPromo | null
  /** Empty without a flash sale. */
  flashsale?: Partial<FlashSaleState> | null
  /** It has the flash price, which is for one piece. */
  is_active_flashsale?: ServerFlag
  catalogue: {
    id: number
    name?: string
    description?: string | null
    image?: string | null
    part_number?: string | null
    price?: Amount
  }
}

/** A line of the cart, as the person has changed it before ordering. */
export interface CartLineValue {
  id: number
  catalogues_id: number
  /** It is to be ordered. */
  check: boolean
  qty: number
  /** Of one piece, with what is taken off just now. */
  price: number
  size?: string | null
  notes: string
  part_number: string | null
  is_active_flashsale: boolean
  original_price?: Amount
}

/** The order as the cart makes it. The pages that follow add the dealer, the payment and the delivery. */
export interface PostOrderCatalog {
  voucher?: VoucherRecord
  regional_id: Id
  city_id: Id
  subdistrict_id: Id
  province_id: Id
  items: { id: number; qty: number; size?: string | null; notes: string; part_number: string | null }[]
  email?: string | null
  notify_user: 0 | 1
  /** Where it goes: only where dealers are asked for their stock. */
  latitude?: number
  longitude?: number
  location_notes?: string
  /** The person knows that another price holds where it goes. */
  is_valid_regional?: false
  torve?: { id: Id | null; torve_vtk_code?: string }
  payment?: { process: 'LATER' | 'NOW'; method?: string }
  delivery_type?: string
}

/** A line of the order, as the dealer's stock has it. */
export interface StockLine {
  id: number
  /** The article. */
  catalogues_id: number
  name?: string | null
  qty: Amount
  size?: string | null
  price: Amount
  promo?: ShopPromo | null
  notes?: string | null
  is_in_wishlist?: ServerFlag
  catalogue?: {
    id: number
    name?: string | null
    description?: string | null
    category?: string
    image?: string | null
    part_number?: string | null
  }
}

/** Which dealer near the person can serve an order, and with what of it. Without a dealer, all lines are unavailable. */
export interface StockInfoResult {
  torve: TorveRecord | null
  items: { available: StockLine[]; not_available: StockLine[] }
  payment_process?: string[]
}

/** A way to pay a parts order. */
export interface ShopPaymentMethod {
  id: number
  name: string
  value: string
  is_disabled?: ServerFlag
  is_coming_soon?: ServerFlag
}

/** What a placed order waits for; nothing when it is paid later. */
export interface OrderPayment {
  /** What the QRIS code says, or the address of the wallet's page. */
  qr: string
  countdown: number
  expired_at: string
  price: Amount
}
