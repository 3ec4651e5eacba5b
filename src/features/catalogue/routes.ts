import { feature, screen } from '@/data/navigation/feature'

export const catalogueFeature = feature(() => import('./screens'), {
  CatalogV2CompareMotor: screen(),
  CatalogV2Landing: screen(),
  CatalogV2FilterMotor: screen(),
  MotorCatalogFilter: screen(),
  MotorCatalogDetail: screen(),
  RidingTestMotorCatalogDetail: screen(),
  CatalogBundleVoucherScreen: screen(),
  MotorCatalogConfirmation: screen(),
  MotorCatalogOrderForm: screen(),
  CreditSimulationLanding: screen(),
  MotorCatalogCompare: screen(),
  CatalogV2Wishlist: screen(),
  CatalogV2RecommendationProductLanding: screen(),
  CatalogPromoScreen: screen(),
  CatalogBundleItemScreen: screen(),
  CatalogJorf: screen(),
  MotorCatalogDetailJorf: screen(),
  MotorCatalogOrderFormJorf: screen(),
})
