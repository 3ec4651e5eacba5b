import { FETCH } from '@/data/fetch'
import { useBannerList } from '@/data/queries/banners'

export const dashboardService = { getTileMenu: () => FETCH.getTileMenu() }

export const quickAccessService = { get: () => FETCH.getQuickActions() }

type Place = number | string | null

export const merchantService = {
  getMerchantDashboard: ({ regionId, latitude, longitude }: Record<'regionId' | 'latitude' | 'longitude', Place>) =>
    FETCH.getMerchant(
      {},
      { region_id: regionId ?? '', personalization: 1, lat: latitude ?? '0.0', lon: longitude ?? '0.0' },
    ),
}

export const useBannerQuery = ({ enabled }: { enabled?: boolean } = {}) => useBannerList({ enabled })
export const useBannerByCategory = ({ id }: { id: string }) => useBannerList({ categoryId: id, enabled: Boolean(id) })
