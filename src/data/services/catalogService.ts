import { IMPATIENT } from '@/data/blocking'
import { FETCH } from '@/data/fetch'
import { found } from './answer'

type Id = number | string

/** The catalogue: H1 is its motorcycles, H3 its parts, oil, apparel and accessories. */
export const catalogService = {
  catalogRecommendationHighlight: () => FETCH.catalogRecommendationHighlight(),
  catalogH1Dashboard: () => FETCH.catalogRecommendationH1(),
  catalogH3Dashboard: () => FETCH.catalogRecommendationH3(),
  catalogH1Detail: (variant_id: Id, reference_id: Id | null) =>
    found(FETCH.getMotorCatalogDetail({}, { variant_id, reference_id })),
  catalogPromo: () => FETCH.getCatalogPromoBundleDashboard({}, { type: 'dashboard', limit: 3 }),
  catalogPromoDetail: () => FETCH.getCatalogPromoBundleDetail({}, { type: 'list', limit: 20 }),
  bundleItemDetail: (bundleId?: Id) => FETCH.getCatalogBundleItemDetail({}, {}, bundleId || ''),
  verifyBundleItem: (ids: Id[]) => FETCH.verifyBundleItem({}, { ids }),
  getCatalogProvince: () => FETCH.getCatalogProvince(IMPATIENT),
  getCatalogCity: (province_id: Id) => FETCH.getCatalogCity(IMPATIENT, { province_id }),
}
