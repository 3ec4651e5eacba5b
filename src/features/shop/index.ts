export { useCartCount } from './api/shop'
export { CatalogH3 } from './list/CatalogH3'
export { productCard } from './rules/lists'
