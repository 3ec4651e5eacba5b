import type { bookingEndpoints } from '@/data/endpoints/booking'
import { BookingStatus, BookingTypeCode, BookingTypeValue } from '@/helpers/enums'
import { setMileage } from '../motor/operations'
import { heldPackages, packagesAt } from '../packages/held'
import { text } from '../server/checks'
import { allowIn, handlers, refuse, reply, revising } from '../server/define'
import { state } from '../server/state'
import { isDay } from '../world/days'
import { ownMotor } from '../world/garage'
import { pointOf } from '../world/network'
import { detailOf } from '../world/networkDetails'
import { type Booking, bookingsOf, CHANGEABLE, motorOf, ownBooking } from './bookings'
import { couponOf, couponsOf } from './coupons'
import { checkFree } from './limit'
import { memory, otherServices, regularServices } from './services'
import { freeSlot, slotsOf, workshopOf } from './slots'
import { isGoodOn } from './vouchers'

const typeOf = (code: unknown) =>
  Number(code) === BookingTypeCode.HOME ? BookingTypeValue.HOME : BookingTypeValue.WORKSHOP

/** What is to pay for the service has to be good on its new day, too. */
function refuseLapsed(booking: Booking, day: string) {
  const { coupon, prepaid, vouchers } = booking
  const motor = motorOf(booking)
  const lapsed = [
    coupon && motor && !couponOf(motor, coupon, { day }) && 'Servis Gratis (KPB)',
    state.heldPackages.some(({ id, until }) => id === prepaid && until < day) && 'Paket servis',
    !vouchers.every(isGoodOn(day)) && 'Voucher',
  ].find(Boolean)
  if (lapsed) throw refuse(`${lapsed} kamu tidak berlaku pada tanggal itu.`, { title: 'Pilih Tanggal Lain' })
}

export const formHandlers = handlers<typeof bookingEndpoints>()({
  bookingValidate: ({ user, body }) => checkFree(user, ownMotor(user, { engine: body.engine_number })),

  /** The workshop of the last service. */
  checkTorve: ({ user, suffix }) => {
    const motor = ownMotor(user, { id: suffix[0] ?? -1 })
    const last = bookingsOf(user).find((booking) => booking.motor === motor.id)
    const point = last && pointOf(last.torve)
    return point ? detailOf(point) : null
  },

  contractSvcUserCheckPackage: ({ user, body }) => {
    if (!heldPackages(user, ownMotor(user, { id: body.motorcycle_id ?? -1 }).id).length)
      throw refuse('Belum ada paket servis untuk motor ini')
  },

  getSchedule: ({ body }) => {
    if (!isDay(body.book_date)) throw refuse('Tanggal tidak valid')
    return slotsOf(workshopOf(body.torve_id), body.book_date, text(body.booking_type))
  },

  rescheduleBooking: revising(({ user, body }, first) => {
    const isSecondTry = first !== undefined
    const booking = ownBooking(user, body.booking_number)
    allowIn(booking.status, {
      ...CHANGEABLE,
      [BookingStatus.CHECKED_IN]: 'Kamu sudah check-in, jadi jadwalnya tidak bisa diganti lagi',
      [BookingStatus.IN_SERVICE]: 'Motormu sedang diservis, jadi jadwalnya tidak bisa diganti lagi',
    })
    if (booking.isMoved && !isSecondTry) throw refuse('Kamu hanya bisa mengganti jadwal satu kali')
    if (!isDay(body.date)) throw refuse('Tanggal tidak valid')
    if (body.date === booking.day && body.time === booking.time) {
      if (isSecondTry) return null
      throw refuse('Ini jadwalmu yang sekarang. Pilih jadwal lain, ya.')
    }
    refuseLapsed(booking, body.date)
    const {
      time,
      discount = 0,
      pit_id: pit,
    } = freeSlot(workshopOf(booking.torve), body.date, booking.type, text(body.time))
    Object.assign(booking, { day: body.date, time, pit, discount, isMoved: true })
  }),

  updateMotorMileage: ({ user, body }) => setMileage(ownMotor(user, { engine: body.engine_number }), body.mileage),

  kpbCheck: ({ user, body }) => couponsOf(ownMotor(user, { engine: body.engine_number })),

  getByRecommendationV2: ({ user, body }) => {
    const motor = ownMotor(user, { engine: body.engine_number })
    const { code: workshop } = workshopOf(body.torve_id)
    const held = packagesAt(workshop, user, motor.id).find(({ code }) => code === body.contract_service_code)
    return reply({
      toggle_minmax: memory.priceRanges.on ? 1 : 0,
      data: regularServices({
        mileage: Number(body.mileage) || motor.mileage,
        coupon: couponOf(motor, body.kpb_type)?.type,
        prepaid: held,
      }),
    })
  },

  getOtherServiceV2: ({ user, body }) => {
    ownMotor(user, { engine: body.engine_number })
    workshopOf(body.torve_id)
    return otherServices(typeOf(body.booking_type))
  },

  mechanicSuggestion: ({ user, body }) => {
    const motor = ownMotor(user, { engine: body.engine_number })
    const isServiced = bookingsOf(user).some((booking) => booking.motor === motor.id && booking.status === 3)
    return {
      mechanic_suggestion: isServiced ? 'Kampas rem depan mulai tipis, sebaiknya diganti pada servis berikutnya.' : '',
    }
  },
})
