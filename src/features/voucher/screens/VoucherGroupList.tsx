import type { ScreenProps } from '@/data/navigation/feature'
import { useVoucherBySubCategory, useVoucherMerchant, useVoucherRecommended } from '../api/dealPages'
import { DealListPage } from '../deals/DealListPage'
import type { DealGroupParams, DealListParams, MerchantDealsParams } from '../params'

/** Deals that the person may like. */
export const VoucherRecommended = ({ route }: ScreenProps<DealListParams>) => (
  <DealListPage title={route.params?.title} pages={useVoucherRecommended()} />
)

/** The deals of a category, or of one brand in it. */
export function VoucherGroupList({ route }: ScreenProps<DealGroupParams>) {
  const { title, id, categoryId } = route.params ?? {}
  return <DealListPage title={title} pages={useVoucherBySubCategory({ categoryId, subCategoryId: id })} />
}

/** All deals of a category. */
export function VoucherLandingList({ route }: ScreenProps<MerchantDealsParams>) {
  const { title, id } = route.params ?? {}
  return <DealListPage title={title} pages={useVoucherBySubCategory({ categoryId: id })} />
}

/** The deals of one partner. */
export function VoucherMerchantList({ route }: ScreenProps<MerchantDealsParams>) {
  const { title, id } = route.params ?? {}
  return <DealListPage title={title} pages={useVoucherMerchant({ merchantId: id })} />
}
