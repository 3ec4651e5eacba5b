import { useVoucherAvailPromoQuery, useVoucherInventoryQuery } from '@/data/queries/vouchers'
import { useAppSelector } from '@/data/store'
import type { VoucherTypes } from '@/helpers/enums'
import {
  createVoucherAvailPromoPayload,
  createVoucherInventoryPayload,
  type OrderInQuestion,
  type OrderParams,
} from '../rules/requests'
import { DEFAULT_VOUCHER_TYPE } from '../rules/selection'

/** The order that vouchers are chosen for: its kind, and what the pages before have gathered about it. */
function useOrderInQuestion(params: OrderParams & { voucherType?: VoucherTypes }): OrderInQuestion {
  const booking = useAppSelector((state) => state.booking)
  const bookingDetail = useAppSelector(({ fetch }) => fetch.bookingData?.response?.data)
  const catalogue = useAppSelector(({ userFlow }) => userFlow.motorCatalog)
  // The pages of a booking that exists show it from the same slice, and not all of them say so.
  const isBookingCreated = params.isBookingCreated ?? Boolean(booking.booking_number)
  return {
    type: params.voucherType ?? DEFAULT_VOUCHER_TYPE,
    params: { ...params, isBookingCreated },
    booking,
    bookingDetail,
    catalogue,
  }
}

/** The vouchers that fit the order: those one holds, the promos for everybody, and those that a code stands for. */
export function useOrderVouchers(params: OrderParams & { voucherType?: VoucherTypes }, code: string) {
  const order = useOrderInQuestion(params)
  return {
    inventory: useVoucherInventoryQuery(createVoucherInventoryPayload(order), { enabled: true }),
    promos: useVoucherAvailPromoQuery(createVoucherAvailPromoPayload(order), { enabled: true }),
    found: useVoucherAvailPromoQuery(createVoucherAvailPromoPayload(order, code), { enabled: Boolean(code) }),
  }
}
