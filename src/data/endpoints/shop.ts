import type { VoucherCount, VoucherQuestion } from '../records/voucher'
import { get, post } from './define'

export const shopEndpoints = {
  catalogAccessories: post(),
  catalogApparel: post(),
  catalogCartDelete: post(),
  catalogCartList: post(),
  catalogCartSave: post(),
  catalogCheckPayment: post(),
  catalogEwallet: post(),
  catalogHowToPay: post(),
  catalogOil: post(),
  catalogPaymentMethod: post(),
  catalogSparepart: post(),
  checkStatusTrackingOnline: post(),
  checkStockInfo: post(),
  createQuestion: post(),
  /** A refusal tells in `data` whether it is sold out or was bought before. */
  flashsaleCheckStock: post<null, { flashsale_id: number | string; item_id: number | string }>(),
  getByRecommendationInbox: get(),
  getCatalogDetail: get(),
  getCityRef: get(),
  getSubdistrict: get(),
  getTotalVoucherH3: post<VoucherCount, VoucherQuestion>(),
  orderCatalog: post(),
  postCancelCatalogue: post(),
  postTrackingH3DeliveryConfirmation: post(),
}
