import type { KpbCoupon } from '@/data/records/coupon'
import { isExpired, isExpiredKpbDate } from '@/helpers/dates'
import { MAX_MILEAGE } from '@/helpers/numbers'
import { normalizeBoolean } from '@/helpers/params'

/** How many kilometres a motorcycle may have run for the coupon. */
const couponLimit = (coupon?: Pick<KpbCoupon, 'mileage' | 'max_mileage'> | null): number =>
  Number((Number(coupon?.max_mileage) === MAX_MILEAGE ? coupon?.mileage : coupon?.max_mileage) ?? 0)

/** Its last day has passed; where a tolerance is given, that counts. */
export const isCouponExpired = ({ kpb_expired, kpb_expired_tolerance }: KpbCoupon): boolean =>
  isExpired(kpb_expired_tolerance ?? kpb_expired)

interface CouponUse {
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

/** A coupon as the list shows it and hands it on: with what decides whether it can be had. */
export interface ListedCoupon extends KpbCoupon {
  /** The motorcycle has an open booking. */
  motorIsBooking: boolean
  /** How far it has run, where the list is asked with that. */
  motorMileage: number
  /** Up to where the coupon before was good. */
  prevKpbMileage: number
}

export const listCoupons = (
  coupons: KpbCoupon[] | null | undefined,
  { motorIsBooking = false, motorMileage = 0 },
): ListedCoupon[] =>
  (coupons ?? []).map((coupon, index, all) => ({
    ...coupon,
    is_available: normalizeBoolean(coupon.is_available),
    motorIsBooking,
    motorMileage,
    // A bound of 0 is none, too.
    prevKpbMileage: couponLimit(all[index - 1]) || Number(all[index - 1]?.mileage ?? 0),
  }))

/** "changeKpb" takes another coupon into a claim that has begun; "listKpb" is the list for itself. */
export type CouponMode = 'listKpb' | 'changeKpb'

/** Whether a coupon takes no press. In the list, used and lapsed ones lead to their history. */
export function checkIsDisable(coupon: ListedCoupon, mode: CouponMode = 'listKpb'): boolean {
  const isOver = Boolean(coupon.claim_data) || isCouponExpired(coupon)
  const isAvailable = normalizeBoolean(coupon.is_available)
  if (mode === 'listKpb') return !isOver && !(isAvailable && coupon.motorIsBooking)
  const { motorMileage, prevKpbMileage } = coupon
  return isOver || !isAvailable || motorMileage <= prevKpbMileage || motorMileage >= couponLimit(coupon)
}

/** Whether a press on it begins its redemption; else it shows what became of it. */
export const canRedeem = (coupon: ListedCoupon): boolean =>
  normalizeBoolean(coupon.is_available) && !isCouponExpired(coupon) && coupon.motorIsBooking

/** Whether a motorcycle has run too far for a coupon, and perhaps for every other one as well. */
export function checkMileage(mileage: number, coupon: KpbCoupon | undefined, coupons: KpbCoupon[]) {
  if (mileage <= couponLimit(coupon)) return 'fits'
  const last = coupons.find(({ type }) => type === `KPB${coupons.length}`)
  return mileage > couponLimit(last) ? 'noneLeft' : 'tooFar'
}
