import { useQuery } from '@tanstack/react-query'
import type { BannerCategory } from '@/data/records/home'
import { bannerService } from '@/data/services/bannerService'
import { popupCategoryType } from '@/helpers/enums'
import { useAuthRedux } from './useAuthRedux'

const typeOf = ({ name }: BannerCategory) => ['H1', 'H2', 'H3'].find((line) => name.includes(line))?.toLowerCase() ?? ''

/** The banner categories, and the one of the wanted business line; "slider" selects none. */
export function useBannerCategoryQuery({ type }: { type?: string }) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['bannerCategories'],
    queryFn: bannerService.getBannerCategories,
    enabled: isLogin,
    select: (categories) => {
      const items = categories.map((category) => ({ ...category, type: typeOf(category) }))
      return { items, selectedItem: items.find((item) => item.type === type) }
    },
  })
}

export function useBannerQuery({ enabled = true }: { enabled?: boolean } = {}) {
  const { isLogin } = useAuthRedux()
  return useQuery({ queryKey: ['banner'], queryFn: bannerService.getBanners, enabled: isLogin && enabled })
}

export function useBannerByCategory({ id }: { id: string }) {
  const { isLogin } = useAuthRedux()
  return useQuery({
    queryKey: ['bannerByCategory', { id }],
    queryFn: () => bannerService.getBannersByCategoryId(id),
    enabled: isLogin && id !== '',
  })
}

/** The banners of one category, or all of them. */
export function useBannerList({ categoryId = '', enabled = true }: { categoryId?: string; enabled?: boolean } = {}) {
  const all = useBannerQuery({ enabled: enabled && !categoryId })
  const ofCategory = useBannerByCategory({ id: enabled ? categoryId : '' })
  const { data, error, isLoading, isError, isFetching, refetch } = categoryId ? ofCategory : all
  return {
    data: (enabled && data) || [],
    error,
    isLoading,
    isError,
    isFetching,
    refetch: async () => {
      if (enabled) await refetch()
    },
  }
}

const POPUPS = {
  dashboard: {
    queryKey: ['dashboard', 'popupBannerDashboard'],
    wanted: { category_id: popupCategoryType.DASHBOARD, show_all_banner: true },
  },
  booking: {
    queryKey: ['popupBannerBooking'],
    wanted: { category_id: popupCategoryType.H2_COMPLETE, show_all_banner: false },
  },
}

/** The promotions that come up over the home page, or the one that follows a service booking. */
export function usePopupBannerQuery(page: keyof typeof POPUPS) {
  const { isLogin } = useAuthRedux()
  const { queryKey, wanted } = POPUPS[page]
  return useQuery({
    queryKey,
    queryFn: () => bannerService.getPopupBanners(wanted),
    enabled: isLogin,
    // Each answer brings its promotions up again: only a new start and a pull ask for another one.
    staleTime: Number.POSITIVE_INFINITY,
  })
}
