import { part, state } from '../server/state'
import { dayIn, stillGood } from '../world/days'
import { MOTORS, type Motor } from '../world/garage'
import { pointOf } from '../world/network'
import type { Booking } from './bookings'

interface CouponClaim {
  motor: number
  /** "KPB1" */
  coupon: string
  date: string
  torve: string
  torveCode: string
  mileage: number
  /** What it has paid for. */
  booking?: number
}

declare module '../server/state' {
  interface State {
    couponClaims: CouponClaim[]
    /** By motorcycle and coupon: until when one is good that a workshop has refused. */
    refusedCoupons: Map<string, string>
  }
}

const claim = (motor: number, coupon: string, date: string, torve: number | string, mileage: number): CouponClaim => {
  const { name = '', code = '' } = pointOf(torve) ?? {}
  return { motor, coupon, date, torve: name, torveCode: code, mileage }
}

part('couponClaims', () => [
  claim(MOTORS.budisArka, 'KPB1', dayIn(-235), 'CPP01', 870),
  claim(MOTORS.budisArka, 'KPB2', dayIn(-150), 'CPP01', 3720),
])

part('refusedCoupons', () => new Map())

const keyOf = (motor: number, type: string) => `${motor} ${type}`

/** The last day of a coupon. */
export const lastDayOf = ({ id }: Pick<Motor, 'id'>, type: string, regular: string) =>
  [regular, state.refusedCoupons.get(keyOf(id, type)) ?? ''].sort().at(-1) as string

export const claimOf = ({ id }: Pick<Motor, 'id'>, type: string) =>
  state.couponClaims.find(({ motor, coupon }) => motor === id && coupon === type)

/** The free service is used up. */
export function spendCoupon(motor: Motor, type: string, { id, torve }: { id: number; torve: number }) {
  if (!claimOf(motor, type))
    state.couponClaims.push({ ...claim(motor.id, type, dayIn(), torve, motor.mileage), booking: id })
}

/** The service that it was to pay for didn't take place. */
export function returnCoupon({ id, motor, coupon }: Booking, isRefused: boolean) {
  state.couponClaims = state.couponClaims.filter(({ booking }) => booking !== id)
  if (coupon && isRefused) state.refusedCoupons.set(keyOf(motor, coupon), stillGood(''))
}
