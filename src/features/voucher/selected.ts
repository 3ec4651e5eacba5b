import type { VoucherRecord } from '@/data/records/voucher'
import { type RootState, useAppSelector } from '@/data/store'
import { userAction } from '@/data/store/actions'

/** The vouchers chosen for the service booking in progress, which the booking sends along. */
export const setUserSelectedVouchers = (userSelectedVouchers?: VoucherRecord[] | null) =>
  userAction.set({ userSelectedVouchers: userSelectedVouchers ?? undefined })

export const clearUserSelectedVouchers = () => userAction.set({ userSelectedVouchers: [] })

const NONE: VoucherRecord[] = []
export const useUserSelectedVouchers = (): VoucherRecord[] =>
  useAppSelector(({ userFlow }) => (userFlow.userSelectedVouchers as VoucherRecord[] | undefined) ?? NONE)

/** The category of the catalogue that was chosen last; 1 is the first one. */
export const categorySelectedSelector = ({ userFlow }: Pick<RootState, 'userFlow'>): number | string =>
  userFlow.voucherCategorySelected || 1
