import { picture } from '../server/addresses'
import { part, state } from '../server/state'
import { MOTORS, type Motor } from '../world/garage'
import { pointOf } from '../world/network'
import { openBookingOf } from './bookings'

/** Free-service coupons (KPB) that come with every new motorcycle: each good up to a distance and a day. */
const RULES = [
  { kilometres: 1000, days: 60 },
  { kilometres: 4000, days: 150 },
  { kilometres: 8000, days: 270 },
  { kilometres: 12_000, days: 390 },
]

interface CouponClaim {
  motor: number
  /** 1 for the first coupon. */
  coupon: number
  date: string
  torve: string
  torveCode: string
  mileage: number
}

declare module '../server/state' {
  interface State {
    couponClaims: CouponClaim[]
  }
}

part('couponClaims', () => [
  {
    motor: MOTORS.budisArka,
    coupon: 1,
    date: dayAfter(-235),
    torve: 'Torve Cempaka Putih',
    torveCode: 'CPP01',
    mileage: 870,
  },
  {
    motor: MOTORS.budisArka,
    coupon: 2,
    date: dayAfter(-150),
    torve: 'Torve Cempaka Putih',
    torveCode: 'CPP01',
    mileage: 3720,
  },
])

const DAY = 86_400_000
const TOLERANCE = 14

function dayAfter(days: number, from: string | number = Date.now()) {
  return new Date(new Date(from).getTime() + days * DAY).toISOString().slice(0, 10)
}

/** The coupons of a motorcycle, first one first; only those sold by a dealer have any. */
export function couponsOf({ id, sale, mileage }: Motor) {
  if (!sale) return []
  const visited = pointOf(openBookingOf({ id })?.torve)?.code ?? ''
  return RULES.map(({ kilometres, days }, index) => {
    const claim = state.couponClaims.find(({ motor, coupon }) => motor === id && coupon === index + 1)
    const last = dayAfter(days, sale.bought)
    const tolerated = dayAfter(days + TOLERANCE, sale.bought)
    return {
      type: `KPB${index + 1}`,
      image: picture(`coupon-${index + 1}`),
      mileage: kilometres,
      max_mileage: 999_999,
      is_available: !claim && mileage <= kilometres && tolerated >= dayAfter(0),
      kpb_expired: last,
      kpb_expired_tolerance: tolerated,
      claim_data: claim
        ? {
            claim_date: claim.date,
            torve_name: claim.torve,
            torve_code: claim.torveCode,
            claim_type: 'Sudah digunakan',
            mileage: claim.mileage,
          }
        : null,
      torve_vtk_code: claim?.torveCode ?? visited,
    }
  })
}
