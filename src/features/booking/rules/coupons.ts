import type { KpbCoupon } from '@/data/records/booking'
import { isExpired, isExpiredKpbDate } from '@/helpers/dates'
import { normalizeBoolean } from '@/helpers/params'

/** Stands for "`mileage` is the only bound". */
const NO_BOUND = 999_999

/** How many kilometres a motorcycle may have run for the coupon. */
export const couponLimit = (coupon?: Pick<KpbCoupon, 'mileage' | 'max_mileage'> | null): number =>
  Number((Number(coupon?.max_mileage) === NO_BOUND ? coupon?.mileage : coupon?.max_mileage) ?? 0)

/** Its last day has passed; where a tolerance is given, that counts. */
export const isCouponExpired = ({ kpb_expired, kpb_expired_tolerance }: KpbCoupon): boolean =>
  isExpired(kpb_expired_tolerance ?? kpb_expired)

export interface CouponUse {
  /** The day of the service, "2026-03-31"; today while none is chosen. */
  date?: string | null
  /** Without it every mileage fits. */
  mileage?: number | string | null
}

/** The coupon that a service uses up: the first one that can still be had on that day and with that mileage. */
export function getKpbSelected(coupons: unknown, { date, mileage }: CouponUse): KpbCoupon | null {
  if (!Array.isArray(coupons)) return null
  const fits = (coupon: KpbCoupon) =>
    normalizeBoolean(coupon.is_available) &&
    !isExpiredKpbDate(coupon.kpb_expired_tolerance ?? coupon.kpb_expired, date) &&
    (mileage === undefined || couponLimit(coupon) >= Number(mileage))
  return (coupons as KpbCoupon[]).find(fits) ?? null
}
