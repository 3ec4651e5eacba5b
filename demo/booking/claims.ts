import type { bookingEndpoints } from '@/data/endpoints/booking'
import { BookingStatus } from '@/helpers/enums'
import { setMileage } from '../motor/operations'
import { text } from '../server/checks'
import { handlers, refuse } from '../server/define'
import { once } from '../server/once'
import { scenario, state } from '../server/state'
import { isUpload } from '../server/uploads'
import { dayIn } from '../world/days'
import { MOTORS, ownMotor } from '../world/garage'
import { type Point, pointOf } from '../world/network'
import { PEOPLE } from '../world/people'
import { bookingOf, openBookingOf, ownBooking } from './bookings'
import { couponsOf } from './coupons'
import { bookingRecord } from './record'

scenario('coupon-at-workshop', "Budi's newest motorcycle is at the workshop, with two free services left", (world) => {
  const motor = world.motors.find(({ id }) => id === MOTORS.budisArka)
  if (motor?.sale) motor.sale = { ...motor.sale, bought: dayIn(-200) }
  if (motor) motor.mileage = 7600
  world.bookings.push(
    bookingOf({
      person: PEOPLE.budi,
      motor: MOTORS.budisArka,
      torve: (pointOf('KMY01') as Point).id,
      day: dayIn(),
      time: '09:00',
      status: BookingStatus.CHECKED_IN,
      isStill: true,
      mileage: 7600,
    }),
  )
})

export const claimHandlers = handlers<typeof bookingEndpoints>({
  motorIsBooking: ({ user, body }) => {
    const booking = openBookingOf(ownMotor(user, { engine: body.engine_number }))
    if (!booking) throw refuse('Motor ini belum memiliki booking')
    return bookingRecord(booking)
  },

  /** The workshop redeems a coupon: it pays for the booking that the motorcycle is there for. */
  kpbClaim: once(({ user, body }) => {
    const motor = ownMotor(user, { engine: body.engine_number })
    const booking = ownBooking(user, body.booking_number)
    if (openBookingOf(motor)?.id !== booking.id) throw refuse('Booking ini bukan untuk motor yang dipilih')
    const at = couponsOf(motor).findIndex(({ type }) => type === body.type)
    const coupon = couponsOf(motor)[at]
    if (!coupon) throw refuse('Servis Gratis (KPB) tidak ditemukan')
    if (coupon.claim_data) throw refuse('Servis Gratis (KPB) ini sudah digunakan')
    const mileage = Number(body.mileage)
    if (!coupon.is_available || mileage > coupon.mileage)
      throw refuse('Kilometer atau tanggal penggunaan Servis Gratis (KPB) sudah melewati batas')
    if (mileage < motor.mileage)
      throw refuse(`Kilometer lebih rendah dari catatan terakhir (${motor.mileage.toLocaleString('id-ID')} km)`)
    if (!isUpload(text(body.image_url, 300))) throw refuse('Foto kilometer belum diunggah')

    setMileage(motor, mileage)
    const torve = pointOf(booking.torve)
    state.couponClaims.push({
      motor: motor.id,
      coupon: at + 1,
      date: dayIn(),
      torve: torve?.name ?? '',
      torveCode: torve?.code ?? '',
      mileage,
    })
    booking.coupon = coupon.type
    return null
  }),
})
