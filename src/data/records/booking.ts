import type { ServerFlag } from './profile'

/** A free-service coupon (KPB) of a motorcycle. They come in order, the first one first. */
export interface KpbCoupon {
  /** "KPB1" for the first one. */
  type: string
  image?: string | null
  /** Kilometres up to which it is good. */
  mileage: number
  /** 999999 when `mileage` is the only bound. */
  max_mileage: number
  is_available: ServerFlag
  kpb_expired: string
  /** Where it is given, the coupon is good until then. */
  kpb_expired_tolerance?: string | null
  /** Set once the coupon was used. */
  claim_data?: {
    claim_date: string
    torve_name: string
    torve_code: string
    claim_type: string
    mileage: number
  } | null
  torve_vtk_code?: string
}
