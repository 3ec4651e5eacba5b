export { LandingCartContainer as LandingCart } from '../cart/LandingCartContainer'
export { CatalogListDetailContainer as Catalog_Detail } from '../item/CatalogListDetailContainer'
export { CatalogListFilterFormContainer as CatalogV2FilterH3 } from '../list/CatalogListFilterFormContainer'
export { CatalogH3List } from './CatalogH3List'
