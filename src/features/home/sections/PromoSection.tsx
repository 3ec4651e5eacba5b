import { Suspense } from 'react'
import { CatalogPromoSection } from '@/features/catalogue'

/** Motorcycles that come with bonuses. */
export const PromoSection = () => (
  <Suspense fallback={null}>
    <CatalogPromoSection />
  </Suspense>
)
