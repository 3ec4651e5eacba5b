import type { StockLine } from '@/data/records/shop'
import type { VoucherRecord } from '@/data/records/voucher'
import type { Amount } from '@/helpers/numbers'
import { unitPrice } from './prices'

/** What a voucher takes off: a share of the total, or so many Rupiah. */
function discountOf(total: number, voucher?: VoucherRecord): number {
  const { discount_type, discount_value } = voucher?.deal?.data ?? voucher ?? {}
  const value = Number(discount_value) || 0
  if (discount_type === 'percent') return Math.round(total * value)
  return discount_type === 'rupiah' ? value : 0
}

/** What is left to pay of a total, however it was counted. */
export const lessVoucher = (total: number, voucher?: VoucherRecord) => Math.max(0, total - discountOf(total, voucher))

export const getTotalQty = (lines: { qty?: Amount }[]) => lines.reduce((sum, { qty }) => sum + Number(qty), 0)

/** What the lines cost, and what is left to pay. */
export function getTotalPrice(lines: StockLine[], voucher?: VoucherRecord) {
  const totalPrice = lines.reduce((sum, line) => sum + Number(line.qty) * unitPrice(line), 0)
  return { totalPrice, totalDiscount: discountOf(totalPrice, voucher), totalFinal: lessVoucher(totalPrice, voucher) }
}
