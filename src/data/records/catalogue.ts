import type { CatalogH1OrderType } from '@/helpers/codes'
import type { TypeCatalog } from '@/helpers/enums'
import type { ServerFlag } from './profile/profile'
import type { PendingTradeIn } from './tradein'

type Id = number | string
/** A number, or digits as text. Null and an empty text mean that there is none yet. */
export type CataloguePrice = number | string | null

/** How a variant is priced: one price, a range of a model still to come, or none yet. */
export const MotorPriceType = { normal: 'normal', rangePrice: 'rangePrice', priceNotYet: 'priceNotYet' } as const
export type MotorPriceType = keyof typeof MotorPriceType

/** One of the catalogue's categories: motorcycles, or a kind of the parts shop. */
export interface CatalogCategoryTab {
  id: number
  label: string
  type: TypeCatalog
  value: TypeCatalog
  /** Followed by "White" and "Red" it names the picture on either ground. */
  icon: string
  active: boolean
}

/** A province in which motorcycles have a price. */
export interface CatalogProvince {
  id: Id
  name: string
  province_id?: Id
}

export interface CatalogCity {
  id: Id
  name: string
  city_id?: Id
  province_id?: Id
  /** The price area: lists and details are asked for with it. */
  reference_id?: Id
  city_code?: string
  province_code?: string
}

/** One colour of a variant: an article of its own, with its own price. */
export interface MotorColorVariant {
  /** Orders name the colour by it. */
  id: number
  /** The colour's code: pickers compare it. */
  color_id: Id
  color_name: string
  /** The two halves of its swatch: "#c12127". */
  color_hex_1: string
  color_hex_2: string
  photo_url: string
  type: string
  vtk_sku?: string
  vtk_sku_id?: Id
  city_id?: Id
  otr_price?: CataloguePrice
  product_category_id?: Id
}

/** Something that comes with a motorcycle as a bonus. */
export interface BundleItem {
  id: Id
  name: string
  /** File names or addresses, for `resolveImageUrl`. */
  images?: string[]
  stock?: number | string
  stock_already_taken?: number | string
  stock_remaining?: number | string
  is_voucher?: ServerFlag
  /** Vouchers only. */
  logo?: string
  end_date?: string
}

/** The page of one bonus. */
export interface BundleItemDetail {
  name: string
  /** HTML. */
  description?: string
  image?: string
  images?: { url: string }[]
  original_price?: CataloguePrice
  price?: CataloguePrice
  special_offer_price?: CataloguePrice
  logo?: string
  end_date?: string
}

/** A motorcycle inside a promo programme. */
export interface CatalogPromoItem {
  /** The variant. */
  id: Id
  name: string
  image: string
  price: CataloguePrice
  tag?: string
  is_riding_test?: number | string
  bundle_items?: BundleItem[]
}

/** A programme that adds bonuses to motorcycles. */
export interface CatalogPromo {
  name: string
  end_date?: string
  /** As it is to be read. */
  promo_date?: string
  /** File names or addresses, for `resolveImageUrl` with the use of the same name. */
  images?: { dashboard?: string; detail?: string; catalog_detail?: string }
  /** The price area of its motorcycles, for somebody without a place. */
  reference_id?: Id
  city_id?: Id
  /** The description is HTML. */
  info?: { title?: string; description?: string }
  items?: CatalogPromoItem[]
}

/** A promo of one motorcycle, as its page tells it. */
export interface MotorPromo {
  status?: ServerFlag
  promo_name: string
  promo_desc?: string
  term_condition?: string
  start_date?: string
  end_date?: string
}

export interface WishlistItem {
  id: number
  /** H1: a motorcycle. H3: something of the parts shop. */
  catalog_type: 'H1' | 'H3'
  /** The variant, or the article of the shop. */
  catalogue_reference_id: Id
  item_name: string
  description?: string
  price?: CataloguePrice
  image?: string
  created_at?: string
  /** The product as it was added, as JSON text. */
  data: string
}

/** What both the list and the page of a motorcycle know of it. */
interface MotorCatalogBase {
  /** Its record in the price list; stands in for `variant_id` where that is missing. */
  id: Id
  variant_id?: Id
  /** The price area. Null or empty: it has no price of a place, only a lowest one. */
  city_id?: Id | null
  name: string
  type?: string
  /** The model family: "Matic". */
  category?: string
  min_otr_price?: CataloguePrice
  max_otr_price?: CataloguePrice
  is_new_product?: ServerFlag
  is_riding_test?: ServerFlag
}

/** One motorcycle variant. Fields of the second half come only with its page (`getMotorCatalogDetail`). */
export interface MotorCatalogProduct extends MotorCatalogBase {
  price?: CataloguePrice
  is_promo?: ServerFlag
  promo_price?: CataloguePrice
  is_recommendation?: ServerFlag
  photo?: string
  image?: string
  /** In lists a filled one only marks that there is a promo. */
  promo?: MotorPromo[]

  product_variant_id?: Id
  vtk_sku?: string
  vtk_sku_id?: Id
  product_category?: string
  product_category_id?: Id
  product_unit?: string
  /** The name to show. */
  main_dealer_type?: string
  otr_price?: CataloguePrice
  /** "0000-00-00": unknown. */
  effective_date_from?: string
  is_tradein?: ServerFlag
  /** The person's wishlist entry of it. */
  is_in_wishlist?: Pick<WishlistItem, 'id'> | null
  product_color?: MotorColorVariant[]
  product_main_feature?: { title: string; description: string }[]
  product_specification_catalog?: { name: string; value: string; specification_group: string }[]
  special_offer?: { bundling_items?: BundleItem[] } | null
  /** Down payments in Rupiah and tenors in months that credit is offered for. */
  dp?: (number | string)[]
  month?: (number | string)[]
}

/** A motorcycle that somebody may like, with the place whose price it has. */
export interface RecommendedMotor extends MotorCatalogProduct {
  city?: CatalogCity
  province?: CatalogProvince
}

/** An article of the parts shop that goes with a motorcycle. */
export interface RelatedProduct {
  id: Id
  /** "sparepart": a spare part. */
  type: string
  category: string
  name: string
  price: CataloguePrice
  image?: string
}

/** What a credit costs. The record travels whole into the credit application. */
export interface CreditInstallment {
  monthly_installment: number | string
  dp_amount: number | string
  month: number | string
  otr_price: CataloguePrice
}

export interface DpChoice {
  id: number
  dpNominal: number | string
  /** "Rp 3.000.000" */
  name: string
}
export interface TenorChoice {
  id: number
  tenorNominal: number | string
  /** "12 Bulan" */
  name: string
}

export type PurchaseMethod = 'TUNAI' | 'KREDIT'

export interface PurchaseMethodOption {
  id: number
  value: PurchaseMethod
  label: string
  extraButton?: { label: string; navigate: 'CreditSimulationLanding' }
}

/** A variant in a slot of the comparison. */
export type ComparedMotor = MotorCatalogProduct & { selectedColor?: MotorColorVariant }

interface OrderInfo {
  name: string
  handphone: string
  email?: string
  /** Wants to hear of the order by e-mail. */
  allowEmail?: boolean
  region?: { name: string }
  city?: { id: Id; name: string }
  district?: { id: Id; name: string }
}

/** What the catalogue's pages hand to one another. `@/data/motorCatalog` reads and changes it. */
export interface MotorCatalog {
  // Where prices are for
  provinceSelected?: CatalogProvince | null
  citySelected?: CatalogCity | null

  // The list
  minPrice?: number
  maxPrice?: number
  sortPrice?: 'low' | 'high' | ''
  viewBy?: 'promoOnly' | ''

  // The motorcycle that is shown, and the one that is being ordered
  motorDetail?: MotorCatalogProduct | null
  motorSelected?: MotorCatalogProduct | null
  colorSelected?: MotorColorVariant | null
  qty?: number
  dpSelected?: DpChoice | null
  tenorSelected?: TenorChoice | null
  installmentSelected?: CreditInstallment | null

  // The order
  orderType?: CatalogH1OrderType
  /** That of a running credit application. */
  orderTypeJorf?: CatalogH1OrderType
  paymentMethodSelected?: PurchaseMethodOption | null
  userProvince?: CatalogProvince[]
  userProvinceSelected?: CatalogProvince | null
  userCity?: CatalogCity[]
  userCitySelected?: CatalogCity | null
  userDistrict?: { id: Id; name: string }[]
  userDistrictSelected?: { id: Id; name: string } | null
  /** For the older order page: the buyer, and which of the motorcycle's colours it is. */
  orderInfo?: OrderInfo
  colorIndex?: number
  /** The bonuses that were in stock when the order was checked. */
  bundleIds?: Id[]
  /** The trade-in that the order belongs to. */
  motorcycle_transaction_id?: Id | null
  /** A trade-in that is still being filled in. */
  tradeIn?: PendingTradeIn | null

  // The comparison: left and right
  motorCompareInit?: ComparedMotor | null
  motorCompare?: ComparedMotor | null
  compareKeyToAdd?: 'motorCompareInit' | 'motorCompare'
  isCompare?: boolean
}
