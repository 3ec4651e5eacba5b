export { useCartCount } from './api/shop'
export { CatalogH3, type CatalogH3Entry } from './list/CatalogH3'
export { productCard } from './rules/lists'
