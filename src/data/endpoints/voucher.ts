import type {
  DealCategory,
  DealRecord,
  MerchantGroup,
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
  getFlashSaleItem: get(),
  getFlashSaleMenu: get(),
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
  redeemDealCode: post(),
  redeemDigitalProduct: secure(),
  redeemManual: post(),
  redeemWithPoints: post(),
  scanMerchant: post(),
  searchDeal: post(),
  sendNotifMerchant: post(),
  setFlashSaleRememberMe: post(),
  uploadReceiptMerchant: upload(),
}
