export { MotorCatalogCompareContainer as MotorCatalogCompare } from '../compare/MotorCatalogCompareContainer'
export { CatalogRecommendationLanding as CatalogV2RecommendationProductLanding } from '../recommendations/CatalogRecommendationLanding'
export { CatalogWishlist as CatalogV2Wishlist } from '../wishlist/CatalogWishlist'
