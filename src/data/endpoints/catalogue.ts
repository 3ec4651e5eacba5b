import type {
  BundleItem,
  BundleItemDetail,
  CatalogPromo,
  CreditInstallment,
  MotorCatalogProduct,
  RecommendedMotor,
  RelatedProduct,
  WishlistItem,
} from '../records/catalogue'
import type { MotorOrderPayload } from '../records/motorOrder'
import type { CatalogOrderRecord } from '../records/orders'
import type { ServerFlag } from '../records/profile/profile'
import type { CatalogH3Product } from '../records/shop'
import type { VoucherCount, VoucherQuestion } from '../records/voucher'
import { get, post } from './define'

type Id = number | string

/** A motorcycle (H1) in a price area, or an article of the parts shop (H3). */
type WishlistAddition =
  { type: 'H1'; reference_id?: Id | null; variant_id: Id } | { type: 'H3'; catalogue_id: Id; catalogue_type?: string }

/** Paid in cash or on credit, ridden first or not, sent here or there: it is the order of one motorcycle. */
export const ONE_MOTOR = { adds: ['varian_id'], wish: 'motorOrder' } as const

export const catalogueEndpoints = {
  /** A message with "max" in it: the wishlist is full. */
  addWishlist: post<WishlistItem, WishlistAddition>({ sets: true }),
  /** What goes well with a motorcycle. */
  catalogRecomendation: get<RelatedProduct[], { city_id?: Id | null; variant_id?: Id; vtk_sku?: string }>(),
  /** The kind of catalogue follows the path. Motorcycles come as `products`, the rest as a plain list. */
  catalogRecommendationPerCategory: get<{ products: RecommendedMotor[] } | CatalogH3Product[]>(),
  checkReferralCode: post<{ referral_code_valid: ServerFlag }, { jorf_referral_code: string }>(),
  /** A list; the first counts. */
  creditSimulationPricing: post<
    CreditInstallment[],
    { product_variant_id?: Id; city_id?: Id | null; dp: number | string; month: number | string }
  >(),
  deleteWishlist: post<null, { id: Id }>({ sets: true }),
  /** The bonus follows the path. */
  getCatalogBundleItemDetail: get<BundleItemDetail>(),
  /** The first is the programme that runs. */
  getCatalogPromoBundleDashboard: get<CatalogPromo[], { type: 'dashboard'; limit: number }>(),
  getCatalogPromoBundleDetail: get<CatalogPromo[], { type: 'list'; limit: number }>(),
  getMotorCatalogDetail: get<MotorCatalogProduct, { variant_id: Id; reference_id: Id | null }>(),
  getTotalVoucherH1: post<VoucherCount, VoucherQuestion>(),
  getWishlist: get<WishlistItem[]>(),
  /** Answers with the order, or only with its id. */
  orderMotor: post<Partial<CatalogOrderRecord> | Id, MotorOrderPayload>(ONE_MOTOR),
  postFetchMotorCatalogList: post<{ products: MotorCatalogProduct[] }, { reference_id: Id }>(),
  /** Whether the person may order another motorcycle; a refusal carries the popup's texts. */
  validateOrderMotor: post<null, { vtk_sku?: string }>({ no: 'LIMIT_REACHED' }),
  /** Those of the bonuses that are still there. */
  verifyBundleItem: post<Pick<BundleItem, 'id'>[], { ids: Id[] }>(),
}
