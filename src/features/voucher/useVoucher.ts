import { useState } from 'react'
import { useMdConfig } from '@/data/queries/useMdConfig'
import { useTotalVoucherQuery, useVoucherInventoryQuery } from '@/data/queries/vouchers'
import { VoucherTypeEnum } from '@/helpers/enums'
import { normalizeBoolean } from '@/helpers/params'
import {
  useBrandsQuery,
  useDealsQuery,
  useMerchantGroupsQuery,
  useOldDealsQuery,
  usePartnerPageQuery,
  useRecommendedDealsQuery,
  useVoucherHistoryQuery,
} from './api/catalogue'
import {
  openCategory,
  openDeal,
  openHeldVoucher,
  openLanding,
  openMyVoucher,
  openPartnerPage,
  openRecommended,
  openSearch,
} from './openers'
import { getVoucherCategory, getVoucherCategoryOld } from './rules/categories'
import { findHeld } from './rules/selection'

/** A category as its chip hands it over. */
export interface CategoryOption {
  value: string
  label?: string
  id: number
  name?: string
  type?: string
}

const { VOUCHER, TOPUP, TADA } = VoucherTypeEnum

/** The person's vouchers, as they are counted and found everywhere. */
function useHeldVouchers() {
  const voucherInventoryQuery = useVoucherInventoryQuery({}, { enabled: true })
  const countQuery = useTotalVoucherQuery('all')
  const reply = voucherInventoryQuery.data
  return {
    voucherInventoryQuery,
    /** None: nobody knows yet. */
    voucherCount: countQuery.data && (countQuery.data.data?.voucher_count ?? 0),
    refetchvoucherCount: countQuery.refetch,
    /** A first-reward voucher waits to be taken. */
    hasSpecialPromo: normalizeBoolean(reply?.isVoucherAvailable),
    find: (id?: number | string | null) => findHeld(reply?.data, id),
  }
}

/** Everything about the catalogue of vouchers. Each caller has a chosen category of its own. */
export function useVoucher() {
  const [selectedCategory, setCategory] = useState<CategoryOption | null>(null)
  const { type } = selectedCategory ?? {}
  const held = useHeldVouchers()
  const voucherHistoryQuery = useVoucherHistoryQuery()
  const voucherDealQuery = useDealsQuery()
  const oldDealsQuery = useOldDealsQuery()
  const voucherDealRecommendQuery = useRecommendedDealsQuery()
  const voucherByBrand = useBrandsQuery(selectedCategory, type === VOUCHER || type === TOPUP)
  const voucherMerchant = useMerchantGroupsQuery(type === 'merchant')
  const tadaQuery = usePartnerPageQuery()
  const { isShowTada } = useMdConfig()

  const categories = voucherDealQuery.data?.data
  const tadaUrl: string = tadaQuery.data?.data?.raw_pure?.url ?? ''
  const openTada = () => openPartnerPage(tadaUrl)

  return {
    ...held,
    voucherHistoryQuery,
    voucherDealQuery,
    voucherDealRecommendQuery,
    voucherByBrand,
    voucherMerchant,
    tadaQuery,

    selectedCategory,
    getSelectedCategory: () => type ?? 'all',
    /** The partner's page opens by itself and is never the chosen category. */
    onChangeCategory: (option: CategoryOption) => (option.type === TADA ? openTada() : setCategory(option)),
    voucherCategories: categories ? getVoucherCategory(categories) : [],
    voucherCategoriesOld: getVoucherCategoryOld(oldDealsQuery.data) ?? [],

    hasTada: categories?.find((category) => category.type === TADA),
    tadaUrl,
    isShowTada: normalizeBoolean(isShowTada),
    isLoading: held.voucherInventoryQuery.isLoading || voucherDealQuery.isFetching,
    refresh: () => voucherDealQuery.refetch(),

    openDetail: openDeal,
    openUserDetail: openHeldVoucher,
    openTada,
    openAll: openCategory,
    openRecommended,
    openSearch,
    openMyVoucher,
    openLanding,
  }
}
