import type { FlashSaleItemRecord, FlashSaleRecord } from '../records/flashSale'
import type {
  DealCategory,
  DealRecord,
  MerchantGroup,
  PointPurchase,
  VoucherBrand,
  VoucherQuestion,
  VoucherRecord,
} from '../records/voucher'
import { get, post, secure, upload } from './define'

type Id = number | string

export const voucherEndpoints = {
  /** The categories; the latest deals come beside them, in `deals.data`. */
  getDeal: get<DealCategory[]>(),
  getDealByCategoryId: get<DealRecord[]>(),
  getDealOld: get<DealCategory[]>(),
  getDealRecommend: get<DealRecord[]>(),
  getFlashSaleItem: get<FlashSaleItemRecord[], { flashsale_id: Id; category_id: Id; search?: string }>(),
  getFlashSaleMenu: get<FlashSaleRecord[]>(),
  getMerchantCategory: get(),
  getVoucherBrand: get<VoucherBrand[]>(),
  getVoucherByCategoryId: get<DealRecord[], { category_id: Id; sub_category_id?: Id; limit: number; page: number }>(),
  getVoucherDetail: get<DealRecord>(),
  getVoucherHistory: get<VoucherRecord[]>(),
  /** `isVoucherAvailable` beside the list tells that a first-reward voucher waits to be taken. */
  getVoucherInventory: post<VoucherRecord[], VoucherQuestion>(),
  getVoucherMerchant: get<DealRecord[], { id: Id; limit: number; page: number }>(),
  listDigitalProductEwallet: get(),
  listDigitalProductPulsa: get(),
  listMerchant: get(),
  listNearestMerchant: get(),
  merchantGroup: post<{ data: MerchantGroup[] }>(),
  merchantGroupList: post(),
  /** The voucher's own fields stand beside `data`. */
  redeemDealCode: post<null, { item_id: Id; code: string }>(),
  redeemDigitalProduct: secure(),
  redeemManual: post<VoucherRecord, { inventory_id: Id }>(),
  /** `point` beside the voucher: what the purchase itself grants. */
  redeemWithPoints: post<VoucherRecord, PointPurchase>(),
  scanMerchant: post(),
  /** The deals come in `deals.data`. */
  searchDeal: post<null, { code: string }>(),
  sendNotifMerchant: post(),
  setFlashSaleRememberMe: post<null, { flashsale_id: Id; item_id: Id }>(),
  uploadReceiptMerchant: upload(),
}
