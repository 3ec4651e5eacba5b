import type { bookingEndpoints } from '@/data/endpoints/booking'
import type { visitEndpoints } from '@/data/endpoints/visit'
import { BookingStatus } from '@/helpers/enums'
import { ownBooking } from '../booking/bookings'
import { bookingRecord, processOf } from '../booking/record'
import { text } from '../server/checks'
import { handlers, refuse, reply } from '../server/define'
import { billWithPoints, checkPoints, withPointsOffer } from './points'
import { withRating } from './rating'
import { changeVouchers, giveVouchersBack } from './vouchers'

const REASONS = [
  { id: 1, note: 'Ada keperluan mendadak' },
  { id: 2, note: 'Salah memilih jadwal atau bengkel' },
  { id: 3, note: 'Motor sudah diservis di tempat lain' },
  { id: 4, note: 'Biaya servis terlalu mahal' },
  { id: 0, note: 'Lainnya' },
]

export const detailHandlers = handlers<typeof visitEndpoints>({
  getBookingDetail: ({ user, suffix }) => {
    const booking = ownBooking(user, suffix[0])
    return withRating(booking, withPointsOffer(user, booking))
  },
  getBookingDetailProcess: ({ user, suffix }) => processOf(ownBooking(user, suffix[0])),
  getWalkInDetail: ({ user, suffix }) => {
    const booking = ownBooking(user, suffix[0])
    return withRating(booking, bookingRecord(booking))
  },
  getWalkInDetailProcess: ({ user, suffix }) => processOf(ownBooking(user, suffix[0])),

  cancelBookingReason: () => REASONS,

  cancelBooking: ({ user, body }) => {
    const booking = ownBooking(user, body.booking_number)
    // Asked again because the answer got lost, or from another phone.
    if (booking.status === BookingStatus.CANCELLED) return null
    if (booking.status !== BookingStatus.BOOKED)
      throw refuse('Booking yang sudah check in tidak bisa dibatalkan. Silakan hubungi bengkel.')
    const reason = REASONS.find(({ id }) => id === body.note_id)
    if (!reason) throw refuse('Pilih alasan pembatalan')
    const own = text(body.other_reason)
    if (reason.id === 0 && own.length < 5) throw refuse('Minimal 5 karakter')
    giveVouchersBack(user, booking)
    Object.assign(booking, {
      status: BookingStatus.CANCELLED,
      since: new Date().toISOString(),
      cancelled: reason.id === 0 ? own : reason.note,
      request: undefined,
    })
    return null
  },

  /** Where the workshop can't read the booking's code, the person confirms being there. The work begins at once. */
  checkIn: ({ user, body }) => {
    const booking = ownBooking(user, body.booking_number)
    if (booking.status !== BookingStatus.CHECKED_IN) throw refuse('Bengkel belum mencatat kedatanganmu')
    changeVouchers(
      user,
      booking,
      (Array.isArray(body.voucher) ? body.voucher : []).map((voucher) => voucher?.deal?.data?.code ?? voucher?.code),
    )
    Object.assign(booking, { status: BookingStatus.IN_SERVICE, since: new Date().toISOString() })
    const { kpb_data, sparepart } = bookingRecord(booking)
    return reply({ data: { kpb: kpb_data }, sparepart })
  },

  checkKiravaDiscount: ({ user, body }) => {
    const booking = ownBooking(user, body.booking_number)
    const { points, refusal } = checkPoints(user, booking, body.redeem_kirava)
    return {
      ...withPointsOffer(user, booking),
      prices: billWithPoints(booking, points),
      status_kirava: refusal ? 0 : 1,
      message_kirava: refusal || (points ? 'Poin berhasil digunakan' : null),
    }
  },
})

export const bookingVoucherHandlers = handlers<typeof bookingEndpoints>({
  updateSelectedBookingVoucher: ({ user, body }) => {
    const booking = ownBooking(user, body.booking_id)
    if (booking.status < BookingStatus.CHECKED_IN || booking.bill?.status === 'Settlement')
      throw refuse('Voucher untuk booking ini tidak bisa diganti')
    if (booking.coupon === 'KPB1') throw refuse('Servis gratis pertama tidak bisa digabung dengan voucher')
    const sent = body.booking_update === 'update' && Array.isArray(body.voucher) ? body.voucher : []
    changeVouchers(
      user,
      booking,
      sent.map((voucher) => voucher?.code),
    )
    return null
  },
})
