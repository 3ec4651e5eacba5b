import { part, state } from '../server/state'
import { dayIn } from '../world/days'
import { MOTORS, type Motor } from '../world/garage'
import { pointOf } from '../world/network'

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

export const claimOf = ({ id }: Pick<Motor, 'id'>, type: string) =>
  state.couponClaims.find(({ motor, coupon }) => motor === id && coupon === type)

/** The free service is used up. */
export function spendCoupon(motor: Motor, type: string, { id, torve }: { id: number; torve: number }) {
  if (!claimOf(motor, type))
    state.couponClaims.push({ ...claim(motor.id, type, dayIn(), torve, motor.mileage), booking: id })
}

/** The service that it was to pay for didn't take place. */
export function returnCoupon({ id }: { id: number }) {
  state.couponClaims = state.couponClaims.filter(({ booking }) => booking !== id)
}
