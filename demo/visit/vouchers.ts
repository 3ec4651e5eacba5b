import type { VoucherRecord } from '@/data/records/voucher'
import type { Booking } from '../booking/bookings'
import { owed } from '../booking/prices'
import { text } from '../server/checks'
import { refuse } from '../server/define'
import { state } from '../server/state'
import { openVouchers, spendVoucher, voucherRecord } from '../voucher/held'
import { promosFor } from '../voucher/promos'
import type { Person } from '../world/people'

const codeOf = (voucher: VoucherRecord) => text(voucher.deal?.data?.code ?? voucher.code)

/** Unused vouchers of a booking are good for another one. */
function release(user: Person, vouchers: VoucherRecord[]) {
  const ids = vouchers.map(({ inventory_id }) => Number(inventory_id))
  for (const voucher of state.vouchers)
    if (voucher.person === user.id && ids.includes(voucher.id)) voucher.usedAt = undefined
}

export const giveVouchersBack = (user: Person, booking: Booking) => release(user, booking.vouchers)

/** The booking has these vouchers from now on, and no others. Only what the person holds, or everybody may use, counts. */
export function changeVouchers(user: Person, booking: Booking, codes: unknown[]) {
  const wanted = codes.map((code) => text(code)).filter(Boolean)
  const kept = booking.vouchers.filter((voucher) => wanted.includes(codeOf(voucher)))
  const added = wanted
    .filter((code) => !kept.some((voucher) => codeOf(voucher) === code))
    .map((code) => {
      const held = openVouchers(user).find((voucher) => voucher.code === code && voucher.serves === 'H2')
      const found = held ? voucherRecord(held) : promosFor('h2', { code, book_date: booking.day })[0]
      if (!found) throw refuse('Voucher sudah tidak berlaku')
      return { held, found }
    })
  release(
    user,
    booking.vouchers.filter((voucher) => !kept.includes(voucher)),
  )
  for (const { held } of added) if (held) spendVoucher(held)
  booking.vouchers = [...kept, ...added.map(({ found }) => found)]
  if (booking.bill?.status === 'Pending') booking.bill.amount = owed(booking)
}
