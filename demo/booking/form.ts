import type { bookingEndpoints } from '@/data/endpoints/booking'
import { BookingTypeCode, BookingTypeValue } from '@/helpers/enums'
import { setMileage } from '../motor/operations'
import { sendPush } from '../outside/push'
import { packagesFor } from '../packages/held'
import { required, text } from '../server/checks'
import { handlers, refuse, reply } from '../server/define'
import { once } from '../server/once'
import { part, scenario, state } from '../server/state'
import { isDay, secondsSince } from '../world/days'
import { type Motor, ownMotor } from '../world/garage'
import { type Point, pointOf } from '../world/network'
import { detailOf } from '../world/networkDetails'
import type { Person } from '../world/people'
import { bookingsOf, openBookingOf, ownBooking } from './bookings'
import { couponsOf } from './coupons'
import { otherServices, regularServices } from './services'
import { freeSlot, slotsOf } from './slots'

/** Seconds until somebody has looked at a request for more. */
const DECISION = 30

interface LimitRequest {
  person: number
  reason: string
  at: string
  isGranted?: boolean
}

declare module '../server/state' {
  interface State {
    limitRequests: LimitRequest[]
    /** How many bookings somebody may have open. */
    bookingLimit: number
  }
}
part('limitRequests', () => [])
part('bookingLimit', () => 3)

scenario('booking-limit', 'One open booking is all that anybody may have', (world) => {
  world.bookingLimit = 1
})

/** Every request that was looked at allows one booking more. */
function limitOf(person: Person) {
  const own = state.limitRequests.filter((request) => request.person === person.id)
  for (const request of own) {
    if (request.isGranted || secondsSince(request.at) < DECISION) continue
    request.isGranted = true
    sendPush(
      { title: 'Limit booking ditambah', body: 'Kamu bisa membuat satu booking lagi.', data: { navigate: 'Activity' } },
      { person: person.id },
    )
  }
  return state.bookingLimit + own.filter(({ isGranted }) => isGranted).length
}

/** Refuses one booking more than the person may have open. */
export function checkLimit(user: Person) {
  const count = bookingsOf(user).filter(({ status }) => status >= 0 && status < 3).length
  if (count >= limitOf(user))
    throw refuse(`Kamu sudah punya ${count} booking yang belum selesai. Ajukan penambahan limit untuk membuat lagi.`, {
      title: 'Batas booking tercapai',
      data: { is_booking_limit_reached: true, button: { yes: { text: 'Tutup' }, no: { text: 'Ajukan Limit' } } },
    })
}

export function workshopOf(id: unknown): Point {
  const point = pointOf(id)
  if (!point?.roles.includes('2')) throw refuse('TORVE tidak ditemukan')
  return point
}

/** The coupon that the app speaks of, if the motorcycle really has it. */
export const couponOf = (motor: Motor, type: unknown) =>
  couponsOf(motor).find((coupon) => coupon.type === type && coupon.is_available)

const typeOf = (code: unknown) =>
  Number(code) === BookingTypeCode.HOME ? BookingTypeValue.HOME : BookingTypeValue.WORKSHOP

export const formHandlers = handlers<typeof bookingEndpoints>({
  bookingValidate: ({ user, body }) => {
    const motor = ownMotor(user, { engine: body.engine_number })
    const open = openBookingOf(motor)
    if (open)
      throw refuse(`Motor ini sudah dijadwalkan servis pada ${open.day.split('-').reverse().join('/')}.`, {
        title: 'Kamu sudah punya booking',
        data: {
          is_already_booked: true,
          button: { yes: { text: 'Lihat Booking', params: { booking_number: open.number } }, no: { text: 'Tutup' } },
        },
      })
    checkLimit(user)
    return null
  },

  bookingRequestLimit: once(({ user, body }) => {
    ownMotor(user, { engine: body.engine_number })
    workshopOf(body.torve_vtk_code)
    const reason = required(body.request_reason, 'alasan', 160)
    if (state.limitRequests.some(({ person, isGranted }) => person === user.id && !isGranted))
      throw refuse('Pengajuanmu sebelumnya masih diproses.', { title: 'Mohon tunggu' })
    state.limitRequests.push({ person: user.id, reason, at: new Date().toISOString() })
    return null
  }),

  /** The workshop of the last service. */
  checkTorve: ({ user, suffix }) => {
    const motor = ownMotor(user, { id: suffix[0] ?? -1 })
    const last = bookingsOf(user).find((booking) => booking.motor === motor.id)
    const point = last && pointOf(last.torve)
    return point ? detailOf(point) : null
  },

  contractSvcUserCheckPackage: ({ user, body }) => {
    if (!packagesFor(user, ownMotor(user, { id: body.motorcycle_id ?? -1 }).id).length)
      throw refuse('Belum ada paket servis untuk motor ini')
    return null
  },

  getSchedule: ({ body }) => {
    if (!isDay(body.book_date)) throw refuse('Tanggal tidak valid')
    return slotsOf(workshopOf(body.torve_id), body.book_date, text(body.booking_type))
  },

  rescheduleBooking: ({ user, body }) => {
    const booking = ownBooking(user, body.booking_number)
    if (booking.status !== 0) throw refuse('Booking ini tidak bisa diganti jadwalnya lagi')
    const isPresent = body.date === booking.day && body.time === booking.time
    // Asked again because the answer got lost.
    if (isPresent && booking.isMoved) return null
    if (booking.isMoved) throw refuse('Kamu hanya bisa mengganti jadwal satu kali')
    if (!isDay(body.date)) throw refuse('Tanggal tidak valid')
    if (isPresent) throw refuse('Ini jadwalmu yang sekarang. Pilih jadwal lain ya.')
    const { time, discount = 0 } = freeSlot(workshopOf(booking.torve), body.date, booking.type, text(body.time))
    Object.assign(booking, { day: body.date, time, discount, isMoved: true })
    return null
  },

  updateMotorMileage: ({ user, body }) => {
    setMileage(ownMotor(user, { engine: body.engine_number }), body.mileage)
    return null
  },

  kpbCheck: ({ user, body }) => {
    const coupons = couponsOf(ownMotor(user, { engine: body.engine_number }))
    if (!coupons.length) throw refuse('Motor ini tidak memiliki Servis Gratis (KPB)')
    return coupons
  },

  getByRecommendationV2: ({ user, body }) => {
    const motor = ownMotor(user, { engine: body.engine_number })
    workshopOf(body.torve_id)
    const held = packagesFor(user, motor.id).find(({ code }) => code === body.contract_service_code)
    return reply({
      toggle_minmax: state.priceRanges.on ? 1 : 0,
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
