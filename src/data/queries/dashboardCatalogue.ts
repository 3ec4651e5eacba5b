import { useQuery } from '@tanstack/react-query'
import { catalogService } from '@/data/services/catalogService'

export const CATALOG_RECOMMENDATION_QUERY_KEY = 'catalogRecommendation'
export const CATALOG_H1_DASHBOARD_QUERY_KEY = 'catalogH1Dashboard'
export const CATALOG_H3_DASHBOARD_QUERY_KEY = 'catalogH3Dashboard'

interface Options {
  enabled?: boolean
}

/** The home page's excerpts of the catalogue: what suits the person, the motorcycles, and the parts shop. */
export const useCatalogRecommendationQuery = ({ enabled }: Options = {}) =>
  useQuery({
    queryKey: ['dashboard', CATALOG_RECOMMENDATION_QUERY_KEY],
    queryFn: catalogService.catalogRecommendationHighlight,
    enabled,
  })

export const useCatalogH1DashboardQuery = ({ enabled }: Options = {}) =>
  useQuery({
    queryKey: ['dashboard', CATALOG_H1_DASHBOARD_QUERY_KEY],
    queryFn: catalogService.catalogH1Dashboard,
    enabled,
  })

export const useCatalogH3DashboardQuery = ({ enabled }: Options = {}) =>
  useQuery({
    queryKey: ['dashboard', CATALOG_H3_DASHBOARD_QUERY_KEY],
    queryFn: catalogService.catalogH3Dashboard,
    enabled,
  })
