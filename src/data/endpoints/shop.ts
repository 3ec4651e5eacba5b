import type { TrackingH3Status } from '@/helpers/enums'
import type { EwalletList, HowToPay } from '../records/payment'
import type {
  CartLine,
  CatalogH3Product,
  OrderPayment,
  PageMeta,
  PostOrderCatalog,
  Recommendations,
  ShopPaymentMethod,
  StockInfoResult,
} from '../records/shop'
import type { VoucherCount, VoucherQuestion } from '../records/voucher'
import { get, post, type With } from './define'
import type { CityRecord, PlaceRecord } from './location'

type Id = number | string

/** A part of an order, as the dealer's system knows it. */
interface OrderedPart {
  part_number?: string
  dms_order_number: string
  phone_number: string
}

/** One page of a list. The question stands behind the path: "?page=2&search=rem". */
const list = () => post<With<CatalogH3Product[], { meta: PageMeta }>, Record<string, never>>()

export const shopEndpoints = {
  catalogAccessories: list(),
  catalogApparel: list(),
  catalogCartDelete: post<null, { items: { id: number }[] }>({ sets: true }),
  catalogCartList: post<With<null, { items: CartLine[] }>, Record<string, never>>(),
  catalogCartSave: post<null, { items: { id: number; qty: number; size: string }[] }>({
    adds: true,
    isPrivate: true,
  }),
  /** Refuses while the money hasn't come, with the seconds that are left to pay. */
  catalogCheckPayment: post<null, { order_id: string }>({ no: 'UNFINISHED' }),
  catalogEwallet: post<EwalletList>(),
  catalogHowToPay: post<HowToPay>(),
  catalogOil: list(),
  /** How the dealer takes money ahead; an empty list: not at all. */
  catalogPaymentMethod: post<{ payment_method?: ShopPaymentMethod[] }, { workshop_id: Id }>(),
  catalogSparepart: list(),
  /** Asks the dealer's system once more how far a part has come. */
  checkStatusTrackingOnline: post<null, OrderedPart & { apps_order_number: string }>(),
  /** A refusal tells in `data.error_voucher` whether the voucher is to blame. */
  checkStockInfo: post<
    Partial<Omit<StockInfoResult, 'items'>> & { items?: Partial<StockInfoResult['items']> },
    Pick<PostOrderCatalog, 'voucher' | 'latitude' | 'longitude' | 'items'> & { regional_id?: Id }
  >(),
  /** A question about an order; the answer comes by e-mail. */
  createQuestion: post<
    null,
    { order_id?: string; catalogue_transaction_id?: Id; type?: string; question_from_customer: string }
  >({ adds: true, isPrivate: true }),
  /** A refusal tells in `data` whether it is sold out or was bought before. */
  flashsaleCheckStock: post<null, { flashsale_id: number | string; item_id: number | string }>(),
  getByRecommendationInbox: get<Recommendations, { user_motor_id: Id | null; motor_code: string | null }>(),
  getCatalogDetail: get<CatalogH3Product, { id: Id; category: string }>({ no: 'NOT_FOUND' }),
  getCityRef: get<CityRecord[]>(),
  /** The city follows the path. */
  getSubdistrict: get<PlaceRecord[]>(),
  getTotalVoucherH3: post<VoucherCount, VoucherQuestion>(),
  /** Answers with the order's number, and what is to be paid now. */
  orderCatalog: post<With<string, { payment: OrderPayment | null }>, PostOrderCatalog>({
    adds: ['items.id', 'items.qty', 'items.size'],
  }),
  postCancelCatalogue: post<null, { order_id: string }>({ changes: true }),
  /** The person has the part. */
  postTrackingH3DeliveryConfirmation: post<{ order_status: TrackingH3Status }, OrderedPart & { order_id: string }>({
    changes: true,
  }),
  /** The standing terms for motorcycles (h1) and for the parts shop (h3). */
  staticTNC: get<{ h1: string[]; h3: string[] }>(),
}
