import type { BundleItem } from '@/data/records/catalogue'
import { isSameId } from '@/helpers/lists'
import { useCatalogPromoDetailQuery } from '../api/catalogue'

export interface BundleProps {
  /** The variant. */
  motorId?: number | string
  /** What its page says of its bonuses; without it the promo programme tells. */
  items?: BundleItem[]
}

/** The bonuses that come with a motorcycle, and the promo that they belong to. */
export function useBundleItems({ motorId, items: given }: BundleProps) {
  const hasOwn = Boolean(given?.length)
  const { data: promo, isFetching, isFetched } = useCatalogPromoDetailQuery({ enabled: Boolean(motorId) && !hasOwn })
  const listed = promo?.items?.find(({ id }) => isSameId(id, motorId))?.bundle_items
  return {
    items: (hasOwn ? given : listed) ?? [],
    image: promo?.images?.catalog_detail,
    date: promo?.promo_date,
    ready: hasOwn || isFetched,
    loading: isFetching && !hasOwn,
  }
}
