import { MAX_MILEAGE } from '@/helpers/numbers'
import { picture } from '../server/addresses'
import { dayIn } from '../world/days'
import { FIRST_SERVICE, type Motor } from '../world/garage'
import { pointOf } from '../world/network'
import { openBookingOf } from './bookings'
import { claimOf, lastDayOf } from './couponClaims'

/** Free-service coupons (KPB) that come with every new motorcycle: each good up to a distance and a day. */
const RULES = [
  { kilometres: 1000, days: FIRST_SERVICE },
  { kilometres: 4000, days: 150 },
  { kilometres: 8000, days: 270 },
  { kilometres: 12_000, days: 390 },
]

const TOLERANCE = 14

/** The coupons of a motorcycle, first one first; only those sold by a dealer have any. */
export function couponsOf(motor: Motor) {
  const { sale, mileage } = motor
  if (!sale) return []
  const visited = pointOf(openBookingOf(motor)?.torve)?.code ?? ''
  return RULES.map(({ kilometres, days }, index) => {
    const type = `KPB${index + 1}`
    const claim = claimOf(motor, type)
    const last = dayIn(days, sale.bought)
    const tolerated = lastDayOf(motor, type, dayIn(days + TOLERANCE, sale.bought))
    return {
      type,
      image: picture(`coupon-${index + 1}`),
      mileage: kilometres,
      max_mileage: MAX_MILEAGE,
      is_available: !claim && mileage <= kilometres && tolerated >= dayIn(),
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

interface Service {
  day?: string
  mileage?: number
}

/** The coupon that the app speaks of, if it pays for a service on that day and with that mileage. */
export const couponOf = (motor: Motor, type: unknown, { day = dayIn(), mileage = motor.mileage }: Service = {}) =>
  couponsOf(motor).find(
    (coupon) =>
      coupon.type === type && coupon.is_available && coupon.kpb_expired_tolerance >= day && coupon.mileage >= mileage,
  )
