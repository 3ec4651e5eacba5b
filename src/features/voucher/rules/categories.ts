import type { DealCategory } from '@/data/records/voucher'
import { VoucherTypeEnum } from '@/helpers/enums'

const LATEST: DealCategory = { id: 0, category: 'Terbaru' }

/** The catalogue's categories come named and in order. */
export const getVoucherCategory = (list: DealCategory[]): DealCategory[] => list

/** The older catalogue's, with the latest deals first. */
export const getVoucherCategoryOld = (list?: DealCategory[] | null): DealCategory[] | null =>
  list ? [LATEST, ...list].map((category, index) => ({ ...category, index, name: category.category })) : null

/** The same without the partner's page, which is no list of deals. */
export const getVoucherCategoryExcept = (list?: DealCategory[] | null): DealCategory[] | null =>
  list
    ? [LATEST, ...list.filter(({ type }) => type !== VoucherTypeEnum.TADA)].map((category, index) => ({
        ...category,
        index,
      }))
    : null
