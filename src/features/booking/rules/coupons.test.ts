import type { KpbCoupon } from '@/data/records/booking'
import { getKpbSelected } from './coupons'

const coupon = (type: string, more: Partial<KpbCoupon> = {}): KpbCoupon => ({
  type,
  mileage: 4000,
  max_mileage: 999_999,
  is_available: true,
  kpb_expired: '2026-06-30',
  kpb_expired_tolerance: null,
  ...more,
})

const day = '2026-06-15'

test.each([
  ['the first that can still be had', [coupon('KPB1', { is_available: 'false' }), coupon('KPB2')], {}, 'KPB2'],
  ['up to its own limit where no other is given', [coupon('KPB2')], { mileage: '4000' }, 'KPB2'],
  [
    'none that the motorcycle has outgrown',
    [coupon('KPB2'), coupon('KPB3', { mileage: 8000 })],
    { mileage: 4001 },
    'KPB3',
  ],
  ['by the other limit where there is one', [coupon('KPB2', { max_mileage: 5000 })], { mileage: 4800 }, 'KPB2'],
  ['any mileage when none is said', [coupon('KPB2', { mileage: 1 })], {}, 'KPB2'],
  ['none that has run out by then', [coupon('KPB1', { kpb_expired: '2026-06-14' })], {}, undefined],
  [
    'one that is tolerated longer',
    [coupon('KPB1', { kpb_expired: '2026-06-01', kpb_expired_tolerance: '2026-06-15' })],
    {},
    'KPB1',
  ],
  ['none without a list', undefined, {}, undefined],
])('a service uses %s', (_, coupons, use, expected) => {
  expect(getKpbSelected(coupons, { date: day, ...use })?.type).toBe(expected)
})
