import { IMPATIENT } from '@/data/blocking'
import { type Content, FETCH } from '@/data/fetch'
import { objectToParams } from '@/helpers/params'
import { dataOf, dataOr } from './answer'

type Id = number | string

export const voucherService = {
  getTotalVoucher: () => FETCH.getTotalVoucher(),
  getVoucherBrand: (brandId: Id) => FETCH.getVoucherBrand({}, {}, brandId),
  getVoucherInventory: (params?: Content<'getVoucherInventory'>) => FETCH.getVoucherInventory({}, params),
  getVoucherHistory: () => FETCH.getVoucherHistory(),
  getVoucherDeal: () => FETCH.getDeal(),
  getVoucherDealOld: () => FETCH.getDealOld(),
  getVoucherDealRecommend: () => FETCH.getDealRecommend(),
  getVoucherDealByCategoryId: async (categoryId: Id) => ({
    ...(await FETCH.getDealByCategoryId({}, {}, categoryId)),
    categoryId,
  }),
  /** The merchants around a place; without one, those of the region. */
  getVoucherMerchant: (regionId?: Id | null, latitude?: Id | null, longitude?: Id | null) =>
    FETCH.merchantGroup(
      {},
      {},
      objectToParams({
        category_id: '',
        region_id: regionId ?? '',
        personalization: 1,
        keywords: '',
        lat: latitude ?? '',
        lon: longitude ?? '',
      }),
    ),
  getVoucherListBySubCategoryId: async (
    category_id: Id,
    sub_category_id: Id | undefined,
    limit: number,
    page: number,
  ) => ({
    ...(await FETCH.getVoucherByCategoryId({}, { category_id, sub_category_id, limit, page })),
    categoryId: category_id,
  }),
  /** The partner's rewards page. */
  getTada: () => FETCH.getWebViewTada(),
  /** `otp` is the code that the workshop gives the person. */
  verifyRedeemVoucher: ({ otp, promoId, motorData }: { otp: string; promoId: Id; motorData?: unknown }) =>
    FETCH.redeemVerify({}, { torve_code: otp, inventory_id: promoId, motorcycle: motorData }),
  getKpbList: (params: Content<'kpbCheck'>) =>
    dataOr(FETCH.kpbCheck({ loadingType: 'block', ...IMPATIENT }, params), []),
  // Counted anew with every change of an order: an overlay would come between, and take a message away.
  getTotalVoucherH1: (params?: Content<'getTotalVoucherH1'>) => dataOf(FETCH.getTotalVoucherH1({}, params)),
  getTotalVoucherH2: (params?: Content<'getTotalVoucherH2'>) => dataOf(FETCH.getTotalVoucherH2({}, params)),
  getTotalVoucherH3: (params?: Content<'getTotalVoucherH3'>) => dataOf(FETCH.getTotalVoucherH3({}, params)),
  getAvailPromo: (params: Content<'getAvailPromo'> & { type?: string }) =>
    dataOr(FETCH.getAvailPromo({}, params, params.type), []),
}
