import type { DealRecord, VoucherContent, VoucherRecord } from '@/data/records/voucher'
import { buildConfig } from '@/device/system/build'
import { voucherType } from '@/helpers/enums'
import { isSameId } from '@/helpers/lists'
import { normalizeBoolean } from '@/helpers/params'

export const DEFAULT_VOUCHER_TYPE = voucherType.H2
/** How many vouchers one booking may have, where the dealer's configuration doesn't say. */
export const DEFAULT_MAX_VOUCHER_STACKING = buildConfig.voucherStacking

/** Where a voucher keeps its texts: one that somebody holds in its deal, a promo on itself. */
export const contentOf = (voucher?: VoucherRecord | null): VoucherContent & Partial<DealRecord> =>
  (voucher?.deal?.data ?? voucher ?? {}) as VoucherContent & Partial<DealRecord>

const isSet = (id: unknown) => id !== undefined && id !== null && id !== ''

/** A held voucher has an `id` too, which may be that of some promo: between two promos only does `id` count. */
export function isSameVoucher(one?: VoucherRecord | null, other?: VoucherRecord | null): boolean {
  if (!one || !other) return false
  const name = isSet(one.inventory_id) || isSet(other.inventory_id) ? 'inventory_id' : 'id'
  return isSet(one[name]) && String(one[name]) === String(other[name])
}

export const isDisabledVoucher = (voucher: VoucherRecord) =>
  normalizeBoolean(voucher.is_disable) || normalizeBoolean(contentOf(voucher).is_disable)

export const findVoucher = (selection: VoucherRecord[], voucher?: VoucherRecord | null) =>
  selection.find((chosen) => isSameVoucher(chosen, voucher))

/** Nothing that is not chosen already can be chosen. */
export const isBlocked = (voucher: VoucherRecord, selection: VoucherRecord[], limit: number) =>
  !findVoucher(selection, voucher) && (selection.length >= limit || isDisabledVoucher(voucher))

/** The selection with the voucher taken off, or put at its end. */
export const toggleVoucher = (selection: VoucherRecord[], voucher: VoucherRecord): VoucherRecord[] =>
  findVoucher(selection, voucher)
    ? selection.filter((chosen) => !isSameVoucher(chosen, voucher))
    : [...selection, voucher]

/** The list with the chosen vouchers that it lacks: what a code found, or what fits no longer, can still be taken off. */
export function withChosen(list: VoucherRecord[], chosen: VoucherRecord[], isHeld: boolean): VoucherRecord[] {
  const missing = chosen.filter(
    (voucher, index) =>
      isSet(voucher.inventory_id) === isHeld &&
      !findVoucher(list, voucher) &&
      chosen.findIndex((other) => isSameVoucher(other, voucher)) === index,
  )
  return [...missing, ...list]
}

/** One of the held vouchers, with what its own page wants to know about it. */
export function findHeld(held: VoucherRecord[] | undefined, id?: number | string | null) {
  const voucher = isSet(id) && held?.find(({ inventory_id }) => isSameId(inventory_id, id))
  if (!voucher) return null
  const { type, category } = contentOf(voucher)
  return { voucher, type: type ?? null, category: category?.id ?? null }
}
