import type { ComponentProps } from 'react'
import { RootNavigation } from '@/data/navigation/root'
import type { ServerFlag } from '@/data/records/profile/profile'
import type { TypeCatalog } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'
import { ProductStrip } from './ProductStrip'
import { openCatalogue } from './products'
import { StripZone } from './StripZone'
import type { StripProps } from './stripProps'

interface CatalogueStripProps
  extends StripProps,
    Pick<ComponentProps<typeof ProductStrip>, 'query' | 'products' | 'renderProduct'> {
  /** What the home page's tour says of it. */
  tour: Pick<ComponentProps<typeof StripZone>, 'title' | 'desc' | 'step'>
  title: string
  /** Heads products that were chosen for this person. */
  recommendedTitle: string
  isRecommended?: ServerFlag
  /** Where the catalogue goes on. */
  category: TypeCatalog
}

/** A part of the catalogue, and the way to the rest of it. */
export function CatalogueStrip({ zone, tourKey, tour, products, category, ...strip }: CatalogueStripProps) {
  const isRecommended = normalizeBoolean(strip.isRecommended)
  return (
    <StripZone zone={zone} tourKey={tourKey} {...tour} isThere={Boolean(products?.length)}>
      <ProductStrip
        query={strip.query}
        products={products}
        title={isRecommended ? strip.recommendedTitle : strip.title}
        rightText="Lainnya"
        rightAction={() =>
          isRecommended ? RootNavigation.navigate('CatalogV2RecommendationProductLanding') : openCatalogue(category)
        }
        renderProduct={strip.renderProduct}
      />
    </StripZone>
  )
}
