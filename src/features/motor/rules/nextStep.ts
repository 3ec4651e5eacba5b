/** Where somebody goes on to once the motorcycle is added. */
export type NextRoad = 'voucher' | 'homecoming' | 'survey' | 'tracking' | 'booking' | 'coupon' | 'end'

interface RoadFlags {
  /** Only the result page offers vouchers; after their choice the road goes on without. */
  voucherAvailable?: boolean
  fromHomecoming?: boolean
  wantsSurvey?: boolean
  fromTracking?: boolean
  fromBooking?: boolean
  fromCoupon?: boolean
}

/** The road and the label of the button that leads there, decided together. */
export function nextStep(flags: RoadFlags): { road: NextRoad; label: string } {
  if (flags.voucherAvailable) return { road: 'voucher', label: 'Lanjut' }
  if (flags.fromHomecoming) return { road: 'homecoming', label: 'Selesai' }
  if (flags.wantsSurvey) return { road: 'survey', label: 'Selesai' }
  if (flags.fromTracking) return { road: 'tracking', label: 'Selesai' }
  if (flags.fromBooking) return { road: 'booking', label: 'Lanjut Pesan Servis' }
  if (flags.fromCoupon) return { road: 'coupon', label: 'Lanjut Klaim KPB' }
  return { road: 'end', label: 'Selesai' }
}
