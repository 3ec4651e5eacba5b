import type { AppreciationRecord, BannerCategory, BannerRecord, QuickAccessItem, TileMenuItem } from '../records/home'
import { get, post } from './define'
import type { ProvinceRecord } from './location'

export const homeEndpoints = {
  bannerCatalogue: get(),
  bannerCategories: get<BannerCategory[]>(),
  bannerCategory: get<BannerRecord[]>(),
  catalogRecommendationHighlight: get(),
  checkPendingPayment: post(),
  geoLocationUpdate: post<null>(),
  getAppretiationData: get<AppreciationRecord>(),
  getAreaProvince: get<ProvinceRecord[]>(),
  getBanner: get<BannerRecord[]>(),
  getBannerDetail: get<BannerRecord>(),
  getFlashSaleHighlightItem: get(),
  getFlashSaleHighlightVoucher: get(),
  getMerchant: get(),
  getPrivacyPolicyContent: get<{ privacy_policy: string; version: string }>(),
  getQuickActions: get<QuickAccessItem[]>(),
  getSearchKeyword: get<{ keyword_name: string; sort_order: number | string }[]>(),
  getTileMenu: get<TileMenuItem[]>(),
  getTipsCategories: get(),
  getTotalVoucher: get<{ voucher_count: number }>(),
  getWebViewTada: get(),
  orvelPayLink: get<{ url: string }>(),
  toggleReadDAC: post<null>(),
}
