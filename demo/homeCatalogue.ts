import type { DashboardCatalogProduct } from '@/data/records/home'
import { picture } from './addresses'
import { listedMotor, type Variant, variantById } from './catalogueModels'
import { motorPicture, type Paint } from './models'

/** The catalogue's motorcycle as home strips show it: without a place, from its lowest price. */
function motorcycle(variant: Variant, paint: Paint): DashboardCatalogProduct {
  const { name, category = '', is_riding_test } = listedMotor(0, variant)
  const { id, price } = variant
  const photo = motorPicture(variant, paint)
  return {
    id,
    type: 'H1',
    name,
    category,
    photo,
    image: photo,
    price,
    is_riding_test,
    catalogue_id: id,
    variant_id: id,
    city_id: '',
  }
}

const SHOWN: [number, Paint][] = [
  [801, 'white'],
  [202, 'black'],
  [502, 'red'],
  [302, 'blue'],
  [601, 'yellow'],
  [102, 'red'],
]

/** The home page's excerpt of the motorcycles. */
export const shownMotorcycles = () => SHOWN.map(([id, paint]) => motorcycle(variantById(id), paint))

const part = (id: number, category: string, name: string, image: string, price: number, promo_price = 0) => ({
  id,
  type: 'H3' as const,
  name,
  category,
  image: picture(image),
  price,
  promo_price,
  is_promo: promo_price > 0,
  catalogue_id: id,
})

/** The home page's excerpt of the parts shop. */
export const shownParts = (): DashboardCatalogProduct[] => [
  part(3101, 'oil', 'VTK Oil Matic 10W-30 0,8 L', 'product-oil-red', 62_000, 52_000),
  part(3301, 'apparel', 'Jaket Touring Velmo', 'product-jacket-red', 425_000),
  part(3201, 'sparepart', 'Filter Udara Sora 125', 'product-filter-red', 54_000, 43_000),
  part(3401, 'accessories', 'Helm Half Face Velmo', 'product-helmet-white', 289_000),
  part(3202, 'sparepart', 'Ban Luar Tubeless 90/80-14', 'product-tyre', 245_000),
]
