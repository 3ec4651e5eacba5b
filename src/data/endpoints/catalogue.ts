import type { VoucherCount, VoucherQuestion } from '../records/voucher'
import { get, post } from './define'

export const catalogueEndpoints = {
  catalogRecomendation: get(),
  catalogRecommendationPerCategory: get(),
  checkReferralCode: post(),
  creditSimulationPricing: post(),
  getCatalogBundleItemDetail: get(),
  getCatalogPromoBundleDashboard: get(),
  getCatalogPromoBundleDetail: get(),
  getMotorCatalogDetail: get(),
  getTotalVoucherH1: post<VoucherCount, VoucherQuestion>(),
  getWishlist: get(),
  orderMotor: post(),
  postFetchMotorCatalogList: post(),
  validateOrderMotor: post(),
  verifyBundleItem: post(),
}
