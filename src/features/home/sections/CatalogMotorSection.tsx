import { priceText } from '@/features/catalogue'
import { TypeCatalog } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'
import { useCatalogH1DashboardQuery } from '../api'
import { CardCatalogMotor } from '../strips/CardCatalogMotor'
import { CatalogueStrip } from '../strips/CatalogueStrip'
import { startingPriceLabel } from '../strips/products'
import type { StripProps } from '../strips/stripProps'

const TOUR = {
  title: 'Pilih Motor Velmo Favorit',
  desc: 'Lihat dan bandingkan beragam model motor Velmo serta rekomendasi terbaik',
  step: 4,
}

/** Motorcycles of the catalogue. */
export function CatalogMotorSection(props: StripProps) {
  const query = useCatalogH1DashboardQuery()
  return (
    <CatalogueStrip
      {...props}
      tour={TOUR}
      query={query}
      isRecommended={query.data?.data?.is_recommendation}
      title="Katalog Motor"
      recommendedTitle="Rekomendasi Motor Untukmu"
      category={TypeCatalog.MOTOR}
      renderProduct={(product, open) => (
        <CardCatalogMotor
          image={product.photo || 'iconDefaultMotor'}
          title={product.name}
          testRideAvailable={normalizeBoolean(product.is_riding_test)}
          motorCategory={product.category}
          subtitle={startingPriceLabel(product)}
          price={priceText(product)}
          onPress={open}
        />
      )}
    />
  )
}
