export { useCartCount } from './api'
export { CatalogH3, type CatalogH3Entry } from './list/CatalogH3'
export { productCard } from './rules/lists'
