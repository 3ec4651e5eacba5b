import { useCatalog } from '@/features/catalogue'
import { TypeCatalog } from '@/helpers/enums'
import { ProductTile } from '@/ui/products/ProductTile'
import { useCatalogH3DashboardQuery } from '../api'
import { CatalogueStrip } from '../strips/CatalogueStrip'
import { tileOf } from '../strips/products'
import type { StripProps } from '../strips/stripProps'

const TOUR = {
  title: 'Lengkapi Aksesoris Motormu',
  desc: 'Temukan katalog lengkap sparepart, oli, aksesoris, dan apparel original Velmo untuk motormu',
  step: 5,
}

/** Parts, oil and accessories of the shop. */
export function CatalogH3Section(props: StripProps) {
  const query = useCatalogH3DashboardQuery()
  const { handleProductPress } = useCatalog()
  const { products, is_recomendation } = query.data?.data ?? {}
  return (
    <CatalogueStrip
      {...props}
      tour={TOUR}
      query={query}
      products={products}
      isRecommended={is_recomendation}
      title="Sparepart, Oli, & Lainnya"
      recommendedTitle="Rekomendasi Sparepart 🤩"
      category={TypeCatalog.SPAREPART}
      renderProduct={(product) => {
        const { discountLabel, ...tile } = tileOf(product)
        return (
          <ProductTile
            {...tile}
            oldPriceFirst
            promoText={`-${discountLabel}%`}
            onPress={() => handleProductPress(product)}
          />
        )
      }}
    />
  )
}
