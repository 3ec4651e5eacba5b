import type { VoucherChoice } from '@/data/store/selectedVoucher'
import { type VoucherType, voucherFlag, voucherGroup } from '@/helpers/enums'
import { cleanTagHtml, trimText } from '@/helpers/texts'

interface OrderVoucherSummary {
  voucherTitle?: string
  voucherDescription: string | null
  /** Rupiah. */
  voucherDiscountValue: number
}

/** What the voucher card of an order says: the voucher applied to it, or how many there are to choose from. */
export function parseVoucherData(
  selection: VoucherChoice | null | undefined,
  type: VoucherType,
  availableCount = 0,
): OrderVoucherSummary {
  const { selectedVoucher, voucherGroup: group } = selection ?? {}
  if (selection?.voucherFlag !== voucherFlag.SELECT || selection.voucherType !== type)
    return {
      voucherTitle: Number(availableCount) ? `${availableCount} Voucher Tersedia` : 'Cek Voucher Tersedia',
      voucherDescription: null,
      voucherDiscountValue: 0,
    }
  if (group !== voucherGroup.PRIVATE && group !== voucherGroup.GENERAL)
    return { voucherTitle: undefined, voucherDescription: null, voucherDiscountValue: 0 }
  const content = (group === voucherGroup.PRIVATE ? selectedVoucher?.deal?.data : selectedVoucher) ?? {}
  return {
    voucherTitle: content.name ?? '',
    voucherDescription: content.detail ? trimText(cleanTagHtml(content.detail, true)) : null,
    // A share fits any total.
    voucherDiscountValue:
      content.discount_type !== 'percent' && Number.isInteger(content.price) ? Number(content.price) : 0,
  }
}
