import { FETCH } from '@/data/fetch'
import { type PopupCategoryType, popupCategoryType } from '@/helpers/enums'
import { dataOr } from './answer'

export const bannerService = {
  getBannerCategories: () => dataOr(FETCH.bannerCategories(), []),
  getBannersByCategoryId: (categoryId: number | string) => dataOr(FETCH.bannerCategory({}, {}, categoryId), []),
  getBanners: () => dataOr(FETCH.getBanner(), []),
  getPopupBanners: ({
    category_id = popupCategoryType.DASHBOARD,
    show_all_banner = false,
  }: {
    category_id?: PopupCategoryType
    show_all_banner?: boolean
  }) => FETCH.getPopupPromo({}, { category_id, show_all_banner }),
}
