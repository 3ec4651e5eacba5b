import { useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import type { RecommendedMotor } from '@/data/records/catalogue'
import type { CatalogH3Product, ShopKind } from '@/data/records/shop'
import { catalogQueryKeys } from './catalogue'

type Kind = 'motor' | ShopKind

/** Kept as long as the app runs: a second visit begins with what the last one found. */
const recommendationQuery = (kind: Kind) => ({
  queryKey: [...catalogQueryKeys.all, 'recommendation', kind],
  queryFn: () => FETCH.catalogRecommendationPerCategory({}, {}, kind),
  gcTime: Number.POSITIVE_INFINITY,
})

export const useRecommendedMotors = () =>
  useQuery({
    ...recommendationQuery('motor'),
    select: ({ data }): RecommendedMotor[] => (data && 'products' in data ? data.products : []),
  })

export const useRecommendedArticles = (kind: ShopKind) =>
  useQuery({
    ...recommendationQuery(kind),
    select: ({ data }): CatalogH3Product[] => (Array.isArray(data) ? data : []),
  })
