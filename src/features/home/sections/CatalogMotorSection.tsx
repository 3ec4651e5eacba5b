import { RootNavigation } from '@/data/navigation/root'
import { useCatalogH1DashboardQuery } from '@/data/queries/dashboardCatalogue'
import { useCatalog } from '@/features/catalogue'
import { TypeCatalog } from '@/helpers/enums'
import { formatPrice } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'
import { CardCatalogMotor } from '../components/CardCatalogMotor'
import { ProductStrip } from '../components/ProductStrip'
import { StripZone } from '../components/StripZone'
import type { StripProps } from '../dashboard/types'
import { openCatalogue, startsAt } from '../products'

/** Motorcycles of the catalogue. */
export function CatalogMotorSection(props: StripProps) {
  const query = useCatalogH1DashboardQuery()
  const { handleProductPress } = useCatalog()
  const { products, is_recommendation } = query.data?.data ?? {}
  const isRecommended = normalizeBoolean(is_recommendation)
  return (
    <StripZone
      {...props}
      title="Pilih Motor Velmo Favorit"
      desc="Lihat dan bandingkan beragam model motor Velmo serta rekomendasi terbaik"
      step={4}
      isThere={Boolean(products?.length)}
    >
      <ProductStrip
        query={query}
        products={products}
        title={isRecommended ? 'Rekomendasi Motor Untukmu' : 'Katalog Motor'}
        rightText="Lainnya"
        rightAction={() =>
          isRecommended
            ? RootNavigation.navigate('CatalogV2RecommendationProductLanding')
            : openCatalogue(TypeCatalog.MOTOR)
        }
        renderProduct={(product) => (
          <CardCatalogMotor
            image={product.photo || 'iconDefaultMotor'}
            title={product.name}
            testRideAvailable={normalizeBoolean(product.is_riding_test)}
            motorCategory={product.category}
            subtitle={startsAt(product)}
            price={formatPrice(product.price)}
            onPress={() => handleProductPress(product)}
          />
        )}
      />
    </StripZone>
  )
}
