import type { VoucherRecord } from '@/data/records/voucher'
import { type VoucherType, voucherType } from '@/helpers/enums'
import { contentOf } from './selection'

/** The kind of order that a voucher serves; those that say nothing are for services. */
export const domainOf = (type?: string | null): string => (type || voucherType.H2).toUpperCase()

export const isOrderDomain = (domain: string): domain is VoucherType =>
  domain === voucherType.H1 || domain === voucherType.H3

/**
 * How a held voucher is used: at a workshop, by its partner's page, on an order, as money in the wallet, or by showing
 * its code.
 */
type VoucherUse = 'workshop' | 'link' | 'order' | 'wallet' | 'code'

export function wayToUse(voucher: VoucherRecord): VoucherUse {
  const { type, redeem_type } = contentOf(voucher)
  if (type === 'torve') return 'workshop'
  if (type === 'belanja' && redeem_type === 'link') return 'link'
  const domain = domainOf(voucher.type)
  if (isOrderDomain(domain)) return 'order'
  return domain === voucherType.ORVELPAY ? 'wallet' : 'code'
}

interface Place {
  type: 'inventory' | 'history'
  /** What its opener says of the deal. */
  voucherType?: string | null
}

/** The one button of a held voucher's page; none where a partner's scanner or a merchant takes it. */
export function buttonOf(voucher: VoucherRecord, { type, voucherType: opened }: Place) {
  if (opened === 'merchant' || (voucher.qr_code !== null && voucher.qr_code !== undefined)) return undefined
  const way = wayToUse(voucher)
  // Whoever only looked at the code has used the voucher up by that, and still has to show it.
  const isCodeKept = type === 'history' && way === 'code' && Boolean(voucher.used_at && voucher.voucher?.code)
  return {
    text: way === 'link' || isCodeKept ? 'Lihat Kode voucher' : 'Gunakan',
    disabled: type === 'history' && contentOf(voucher).type !== 'belanja' && !isCodeKept,
  }
}
