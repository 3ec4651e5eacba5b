import type { CatalogH3Product, PostOrderCatalog, Recommendations } from '../records/shop'
import type { VoucherCount, VoucherQuestion } from '../records/voucher'
import { get, post } from './define'
import type { PlaceRecord } from './location'

type Id = number | string

/** One page of a list, with a `PageMeta` beside it. The question stands behind the path: "?page=2&search=rem". */
const list = () => post<CatalogH3Product[], Record<string, never>>()

export const shopEndpoints = {
  catalogAccessories: list(),
  catalogApparel: list(),
  catalogCartDelete: post<null, { items: { id: number }[] }>(),
  /** The lines (`CartLine`) stand in `items`, beside `data`. */
  catalogCartList: post<null, Record<string, never>>(),
  catalogCartSave: post<null, { items: { id: number; qty: number; size: string }[] }>(),
  catalogCheckPayment: post(),
  catalogEwallet: post(),
  catalogHowToPay: post(),
  catalogOil: list(),
  catalogPaymentMethod: post(),
  catalogSparepart: list(),
  checkStatusTrackingOnline: post(),
  checkStockInfo: post(),
  /** A question about an order; the answer comes by e-mail. */
  createQuestion: post<
    null,
    { order_id?: string; catalogue_transaction_id?: Id; type?: string; question_from_customer: string }
  >(),
  /** A refusal tells in `data` whether it is sold out or was bought before. */
  flashsaleCheckStock: post<null, { flashsale_id: number | string; item_id: number | string }>(),
  getByRecommendationInbox: get<Recommendations, { user_motor_id: Id | null; motor_code: string | null }>(),
  getCatalogDetail: get<CatalogH3Product, { id: Id; category: string }>(),
  getCityRef: get<PlaceRecord[]>(),
  /** The city follows the path. */
  getSubdistrict: get<PlaceRecord[]>(),
  getTotalVoucherH3: post<VoucherCount, VoucherQuestion>(),
  /** Answers with the order's number; what is to be paid now (`OrderPayment`) stands in `payment`, beside it. */
  orderCatalog: post<string, PostOrderCatalog>(),
  postCancelCatalogue: post(),
  postTrackingH3DeliveryConfirmation: post(),
  /** The standing terms for motorcycles (h1) and for the parts shop (h3). */
  staticTNC: get<{ h1: string[]; h3: string[] }>(),
}
