import type { DealCategory } from '@/data/records/voucher'
import { VoucherTypeEnum } from '@/helpers/enums'

/** The partner's page opens by itself: it has no tab of deals. */
export const withTab = (categories: DealCategory[]) => categories.filter(({ type }) => type !== VoucherTypeEnum.TADA)

/** Which tab is the category's. */
export const tabOf = (categories: DealCategory[], wanted: Pick<DealCategory, 'id'>) =>
  Math.max(
    0,
    withTab(categories).findIndex(({ id }) => id === wanted.id),
  )

/** What a tab without deals says. */
export function noDealsText(name?: string) {
  const text = `Voucher ${name || ' '} tidak tersedia`.toLowerCase()
  return text.charAt(0).toUpperCase() + text.slice(1)
}

/** Where the landing opens. Whoever comes from the profile looks for what they hold. */
export const firstTab = ({ tabIndex, from }: { tabIndex?: unknown; from?: string } = {}) => {
  const wanted = Number(tabIndex ?? (from === 'Profile' ? 1 : 0))
  return [0, 1, 2].includes(wanted) ? wanted : 0
}
