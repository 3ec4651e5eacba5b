type Id = number | string

export interface MotorDetailParams {
  variant_id?: Id
  /** The price area. */
  reference_id?: Id
  /** The place that a link chooses along with its motorcycle. */
  city_id?: Id
  province_id?: Id
  /** The page fills a slot of the comparison. */
  isCompareMode?: boolean
}
