import type { ServerFlag } from './profile/profile'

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

/** A free-service claim that is being filled in at the workshop. */
export interface KpbClaimForm {
  init?: boolean
  /** The booking and the motorcycle that it is about. */
  claim?: string
  /** The photo of the odometer as the camera or the gallery gave it. */
  camera?: { uri?: string; width?: number; height?: number; fileName?: string; [field: string]: unknown } | null
  /** The answer of its upload: `data` is the stored photo's address. */
  upload?: { data?: string } | null
}
