type Id = number | string

/** Without a variant the page shows the one that the catalogue's record holds. */
export interface MotorDetailParams {
  variant_id?: Id
  /** The price area. */
  reference_id?: Id
  city_id?: Id
  province_id?: Id
  /** The page fills a slot of the comparison. */
  isCompareMode?: boolean
  /** Ask anew, even when the motorcycle is there. */
  reInitData?: boolean
}
