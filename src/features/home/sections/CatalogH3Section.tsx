import { RootNavigation } from '@/data/navigation/root'
import { useCatalogH3DashboardQuery } from '@/data/queries/dashboardCatalogue'
import { useCatalog } from '@/features/catalogue'
import { TypeCatalog } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'
import { ProductTile } from '@/ui/product/ProductTile'
import { ProductStrip } from '../components/ProductStrip'
import { StripZone } from '../components/StripZone'
import type { StripProps } from '../dashboard/types'
import { openCatalogue, tileOf } from '../products'

/** Parts, oil and accessories of the shop. */
export function CatalogH3Section(props: StripProps) {
  const query = useCatalogH3DashboardQuery()
  const { handleProductPress } = useCatalog()
  const { products, is_recomendation } = query.data?.data ?? {}
  const isRecommended = normalizeBoolean(is_recomendation)
  return (
    <StripZone
      {...props}
      title="Lengkapi Aksesoris Motormu"
      desc="Temukan katalog lengkap sparepart, oli, aksesoris, dan apparel original Velmo untuk motormu"
      step={5}
      isThere={Boolean(products?.length)}
    >
      <ProductStrip
        query={query}
        products={products}
        title={isRecommended ? 'Rekomendasi Sparepart 🤩' : 'Sparepart, Oli, & Lainnya'}
        rightText="Lainnya"
        rightAction={() =>
          isRecommended
            ? RootNavigation.navigate('CatalogV2RecommendationProductLanding')
            : openCatalogue(TypeCatalog.SPAREPART)
        }
        renderProduct={(product) => <ProductTile {...tileOf(product)} onPress={() => handleProductPress(product)} />}
      />
    </StripZone>
  )
}
