import type { VoucherRecord } from '@/data/records/voucher'
import type { VoucherTypes } from '@/helpers/enums'
import type { OrderParams } from './rules/requests'

/** How the choice of vouchers for a booking ends, on the picker and on a voucher's own page alike. */
export interface ApplyParams {
  /** Awaited before the choice is kept; a rejection leaves everything as it was. */
  applyCallback?: (vouchers: VoucherRecord[]) => unknown
  /** A page says that it worked, instead of going back. */
  applyConfirmation?: boolean
  /** What the button of that page does; without it, it leads to `navigateFrom`, else to the dashboard. */
  applyConfirmationCallback?: () => unknown
  navigateFrom?: string
}

export type BookingVoucherParams = (ApplyParams & OrderParams & { voucherType?: VoucherTypes }) | undefined

export type BookingVoucherDetailParams =
  | (ApplyParams & {
      voucherData?: VoucherRecord
      /** What the picker has ticked so far; without it, what the booking has. */
      selectedVouchers?: VoucherRecord[]
      isBookingCreated?: boolean
    })
  | undefined

export type OrderVoucherParams = (OrderParams & { voucherType?: VoucherTypes }) | undefined

export type MyVoucherParams = { tabIndex?: number } | undefined
export type DealListParams = { title?: string } | undefined
export type DealGroupParams = { title?: string; id?: number | string; categoryId?: number | string } | undefined
export type MerchantDealsParams = { title?: string; id?: number | string } | undefined
