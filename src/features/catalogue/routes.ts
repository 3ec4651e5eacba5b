import { feature, screen } from '@/data/navigation/feature'
import type { MotorDetailParams } from './detail/params'
import type { CatalogLandingParams, CreditSimulationParams, MotorFilterParams } from './params'

export const catalogueFeature = feature(() => import('./screens'), {
  CatalogV2CompareMotor: screen(),
  CatalogV2Landing: screen<CatalogLandingParams>(),
  CatalogV2FilterMotor: screen<MotorFilterParams>({ ownParams: ['customToggle', 'navTo'] }),
  MotorCatalogFilter: screen<MotorFilterParams>({ ownParams: ['customToggle', 'navTo'] }),
  MotorCatalogDetail: screen<MotorDetailParams | undefined>(),
  RidingTestMotorCatalogDetail: screen<MotorDetailParams | undefined>(),
  CatalogBundleVoucherScreen: screen<{ id: number | string }>(),
  MotorCatalogConfirmation: screen(),
  MotorCatalogOrderForm: screen(),
  MotorCatalogOrderConfirmation: screen(),
  CreditSimulationLanding: screen<CreditSimulationParams>(),
  MotorCatalogCompare: screen(),
  CatalogV2Wishlist: screen(),
  CatalogV2RecommendationProductLanding: screen(),
  CatalogPromoScreen: screen(),
  CatalogBundleItemScreen: screen<{ id: number | string }>(),
  CatalogJorf: screen<CatalogLandingParams>(),
  MotorCatalogDetailJorf: screen<MotorDetailParams | undefined>(),
  MotorCatalogOrderFormJorf: screen(),
  jorfRidingTestMotorCatalogDetail: screen<MotorDetailParams | undefined>(),
  MotorCatalogOrderFormTradeIn: screen(),
  JorfMotorCatalogOrderFormTradeIn: screen(),
})
