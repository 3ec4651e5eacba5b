import { Suspense } from 'react'
import { CatalogPromoSection } from '@/features/catalogue'

export const PromoSection = () => (
  <Suspense fallback={null}>
    <CatalogPromoSection />
  </Suspense>
)
