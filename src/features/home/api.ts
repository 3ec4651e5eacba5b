import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { FETCH } from '@/data/fetch'
import { useBannerCategoryQuery } from '@/data/queries/banners'
import { LIVE } from '@/data/queries/queryClient'
import { useAuthRedux } from '@/data/queries/useAuthRedux'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useRemoteConfigQuery } from '@/data/queries/useRemoteConfigQuery'
import { useTotalVoucherQuery } from '@/data/queries/vouchers'
import { isRefusedFor } from '@/data/request/errors'
import { catalogService } from '@/data/services/catalogService'
import { useAppSelector } from '@/data/store'
import { locationPickerSelector } from '@/data/store/selectors'
import { useLocationPicker } from '@/features/location'
import { normalizeToNumber } from '@/helpers/numbers'
import { shownActions } from './quickAccess/rules'
import { groupMenuByCategory, shortMenu, sortTiles } from './tiles/rules'

export const dashboardService = {
  getTileMenu: () => FETCH.getTileMenu(),
}

/** The page's tiles. */
export function useTileMenu() {
  const { isLogin } = useAuthRedux()
  const { dashboardTheme } = useMdConfig()
  const tileMenuQuery = useQuery({
    queryKey: ['dashboard', 'dashboardTileMenu'],
    queryFn: dashboardService.getTileMenu,
    enabled: isLogin,
  })
  const allMenus = sortTiles(tileMenuQuery.data?.data ?? [])
  return {
    tileMenuQuery,
    allMenus,
    shortMenus: shortMenu(allMenus, dashboardTheme),
    groupedAllMenus: groupMenuByCategory(allMenus),
  }
}

export const quickAccessService = {
  get: () => FETCH.getQuickActions(),
}

/** What waits for the person now, without what the dealer has switched off. */
export function useQuickAccessQuery() {
  const { isLogin } = useAuthRedux()
  const { data: settings } = useRemoteConfigQuery()
  return useQuery({
    ...LIVE,
    queryKey: ['quickAccess'],
    queryFn: quickAccessService.get,
    enabled: isLogin && settings !== undefined,
    select: ({ data }) => shownActions(data, settings?.mdConfig),
  })
}

/** How many vouchers the person holds. */
export function useFcMenu() {
  const { data } = useTotalVoucherQuery('all')
  return { badgeCount: (data as { data?: { voucher_count?: number } } | undefined)?.data?.voucher_count || 0 }
}

const SECONDS = 1000

/** What the search bar suggests, and how long each stands there. */
export function usePlaceholder() {
  const { isLogin } = useAuthRedux()
  const { search_keyword_interval_setting: seconds = 3, search_keyword_len_limit: keywordLen } = useMdConfig()
  const { data } = useQuery({
    queryKey: ['dashboard', 'searchKeyword'],
    queryFn: () => FETCH.getSearchKeyword(),
    enabled: isLogin,
  })
  const keywords = [...(data?.data ?? [])].sort(
    (one, other) => normalizeToNumber(one.sort_order) - normalizeToNumber(other.sort_order),
  )
  return { data: keywords, interval: (normalizeToNumber(seconds) || 3) * SECONDS, keywordLen }
}

const useRegionId = () =>
  useAppSelector((state) => {
    const { region, city } = locationPickerSelector.getState(state).data ?? {}
    return region?.regional_id ?? city?.regional_id
  })

/** What is cheap for a while in the person's region. */
export function useFlashSaleHighlights() {
  const regionId = useRegionId()
  const enabled = Boolean(regionId)
  const itemQuery = useQuery({
    queryKey: ['dashboard', 'flashSaleHighlightItem', { regionId }],
    queryFn: () => FETCH.getFlashSaleHighlightItem({}, { type: 'h3' }),
    enabled,
  })
  const voucherQuery = useQuery({
    queryKey: ['dashboard', 'flashSaleHighlightVoucher', { regionId }],
    queryFn: () => FETCH.getFlashSaleHighlightVoucher({}, { type: 'voucher' }),
    enabled,
  })
  const [flashSaleItem, flashSaleVoucher] = [itemQuery.data?.data, voucherQuery.data?.data]
  return {
    itemQuery,
    voucherQuery,
    flashSaleItem,
    flashSaleVoucher,
    itemTimer: flashSaleItem?.countdown,
    voucherTimer: flashSaleVoucher?.countdown,
  }
}

type Place = number | string | null

export const merchantService = {
  getMerchantDashboard: ({
    regionId = '',
    latitude = '0.0',
    longitude = '0.0',
  }: {
    regionId?: Place
    latitude?: Place
    longitude?: Place
  }) => FETCH.getMerchant({}, { region_id: regionId, personalization: 1, lat: latitude, lon: longitude }),
}

export const MERCHANT_QUERY_KEY = 'merchant'

/** Partner merchants near the person. */
export function useMerchant() {
  const { location } = useLocationPicker({ initLocation: false })
  const regionId = useRegionId()
  const { latitude, longitude } = location ?? {}
  const useMerchantQuery = useQuery({
    queryKey: [MERCHANT_QUERY_KEY, { regionId, latitude, longitude }],
    queryFn: () => merchantService.getMerchantDashboard({ regionId, latitude, longitude }),
    // The position may come a moment later, and changes little.
    placeholderData: keepPreviousData,
  })
  return { useMerchantQuery }
}

const bannerOf = (id: number | string) =>
  FETCH.bannerCatalogue({}, {}, id).catch((failure) => {
    if (isRefusedFor(failure, 'NOT_FOUND')) return FETCH.getBannerDetail({}, {}, id)
    throw failure
  })

/** One banner with all that its page tells, and the business line that it belongs to. */
export function useBannerDetail(id?: number | string | null) {
  const { data: categories } = useBannerCategoryQuery({})
  const { data, ...query } = useQuery({
    queryKey: ['bannerDetail', { id }],
    queryFn: () => bannerOf(id as number | string),
    enabled: Boolean(id),
  })
  const banner = data?.data
  const category = categories?.items.find((known) => String(known.id) === String(banner?.banner_category_id))
  return {
    ...query,
    data: banner && {
      ...banner,
      ...(categories?.items.length && { banner_category_type: category?.type.toUpperCase() ?? '' }),
    },
  }
}

export const CATALOG_RECOMMENDATION_QUERY_KEY = 'catalogRecommendation'
export const CATALOG_H1_DASHBOARD_QUERY_KEY = 'catalogH1Dashboard'
export const CATALOG_H3_DASHBOARD_QUERY_KEY = 'catalogH3Dashboard'

/** The home page's excerpts of the catalogue: what suits the person, the motorcycles, and the parts shop. */
export const useCatalogRecommendationQuery = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ['dashboard', CATALOG_RECOMMENDATION_QUERY_KEY],
    queryFn: catalogService.catalogRecommendationHighlight,
    enabled,
  })

export const useCatalogH1DashboardQuery = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ['dashboard', CATALOG_H1_DASHBOARD_QUERY_KEY],
    queryFn: catalogService.catalogH1Dashboard,
    enabled,
  })

export const useCatalogH3DashboardQuery = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: ['dashboard', CATALOG_H3_DASHBOARD_QUERY_KEY],
    queryFn: catalogService.catalogH3Dashboard,
    enabled,
  })
