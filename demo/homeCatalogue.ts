import type { DashboardCatalogProduct } from '@/data/records/home'
import { picture } from './addresses'
import { MODELS, type Model, motorPicture, type Paint } from './models'

const KINDS: Record<string, string> = { Sora: 'matic', Arka: 'matic', Lumo: 'matic', Elva: 'listrik', Nara: 'bebek' }

const motorcycle = (model: Model, paint: Paint): DashboardCatalogProduct => ({
  id: model.id,
  type: 'H1',
  name: model.name,
  category: KINDS[model.series] ?? 'sport',
  photo: motorPicture(model, paint),
  image: motorPicture(model, paint),
  price: model.price,
  is_riding_test: model.price > 30_000_000,
  catalogue_id: model.id,
  variant_id: model.id,
  city_id: '',
})

const SHOWN: [number, Paint][] = [
  [801, 'white'],
  [202, 'black'],
  [502, 'red'],
  [302, 'blue'],
  [601, 'yellow'],
  [102, 'red'],
]

/** The home page's excerpt of the motorcycles. */
export const shownMotorcycles = () =>
  SHOWN.flatMap(([id, paint]) => MODELS.filter((model) => model.id === id).map((model) => motorcycle(model, paint)))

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
