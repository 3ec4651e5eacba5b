export { CatalogMotor as CatalogV2CompareMotor } from '../list/CatalogMotor'
export { CatalogBundleItemScreen } from './CatalogBundleItemScreen'
export { CatalogBundleVoucherScreen } from './CatalogBundleVoucherScreen'
export { CatalogPromoScreen } from './CatalogPromoScreen'
export { CatalogLanding as CatalogJorf, CatalogLanding as CatalogV2Landing } from './CatalogV2Landing'
export { CatalogRecommendationLanding as CatalogV2RecommendationProductLanding } from './CatalogV2RecommendationProductLanding'
export { CatalogWishlist as CatalogV2Wishlist } from './CatalogV2Wishlist'
export { CreditSimulationLandingContainer as CreditSimulationLanding } from './CreditSimulationLanding'
export { MotorCatalogCompareContainer as MotorCatalogCompare } from './MotorCatalogCompare'
export { MotorCatalogConfirmationContainer as MotorCatalogConfirmation } from './MotorCatalogConfirmation'
export {
  MotorCatalogDetailContainer as jorfRidingTestMotorCatalogDetail,
  MotorCatalogDetailContainer as MotorCatalogDetail,
  MotorCatalogDetailContainer as MotorCatalogDetailJorf,
  MotorCatalogDetailContainer as RidingTestMotorCatalogDetail,
} from './MotorCatalogDetail'
export {
  MotorCatalogFilterContainer as CatalogV2FilterMotor,
  MotorCatalogFilterContainer as MotorCatalogFilter,
} from './MotorCatalogFilter'
export { MotorCatalogOrderConfirmationContainer as MotorCatalogOrderConfirmation } from './MotorCatalogOrderConfirmation'
// What is ordered, and whether an old motorcycle is given in payment, stands in the catalogue's record.
export {
  MotorCatalogOrderConfirmation as JorfMotorCatalogOrderFormTradeIn,
  MotorCatalogOrderConfirmation as MotorCatalogOrderForm,
  MotorCatalogOrderConfirmation as MotorCatalogOrderFormJorf,
  MotorCatalogOrderConfirmation as MotorCatalogOrderFormTradeIn,
} from './MotorCatalogOrderForm'
