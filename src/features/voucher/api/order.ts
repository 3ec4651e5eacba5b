import { useVoucherAvailPromoQuery, useVoucherInventoryQuery } from '@/data/queries/vouchers'
import { useAppSelector } from '@/data/store'
import type { PickerParams } from '../params'
import { createVoucherAvailPromoPayload, createVoucherInventoryPayload, type OrderInQuestion } from '../rules/requests'
import { DEFAULT_VOUCHER_TYPE } from '../rules/selection'

/** The order that vouchers are chosen for: its kind, and what the pages before have gathered about it. */
function useOrderInQuestion({ voucherType, created, ...params }: PickerParams): OrderInQuestion {
  const inProgress = useAppSelector((state) => state.booking)
  const catalogue = useAppSelector(({ userFlow }) => userFlow.motorCatalog)
  return {
    type: voucherType ?? DEFAULT_VOUCHER_TYPE,
    params: { ...params, isBookingCreated: Boolean(created) },
    booking: created ? null : inProgress,
    bookingDetail: created,
    catalogue,
  }
}

/** The vouchers that fit the order: those one holds, the promos for everybody, and those that a code stands for. */
export function useOrderVouchers(params: PickerParams, code: string) {
  const order = useOrderInQuestion(params)
  const found = useVoucherAvailPromoQuery(createVoucherAvailPromoPayload(order, code), { enabled: Boolean(code) })
  return {
    inventory: useVoucherInventoryQuery(createVoucherInventoryPayload(order), { enabled: true }),
    promos: useVoucherAvailPromoQuery(createVoucherAvailPromoPayload(order), { enabled: true }),
    found,
    /** Without a code it is the question for the promos that is still out. */
    isSearching: Boolean(code) && found.isFetching,
  }
}
