/** A movement of Kirava points; anything but "gain" is spent. */
export interface PointMovement {
  id: number
  date: string
  description: string
  type: string
  point: number
}

export interface ExpiringPoint {
  expiring_date?: string
  point: number
}

export interface BenefitRecord {
  display_name: string
  short_desc: string
  /** Empty: the tier's avatar stands for it. */
  short_desc_image_url: string
  /** Tells the benefits of one tier apart. */
  benefit_desc: string
  category: string
}

/** A tier of the loyalty programme; the list starts with the lowest. */
export interface TierRecord {
  id_loyalty_tier: number
  display_name: string
  /** What reaching the tier asks for, and what staying in it asks for. */
  maximum_points: number
  minimum_retention_points: number
  description: string
  avatar_url: string
  how_to_level_up: { short_desc: string; short_desc_image_url: string }
  benefits: BenefitRecord[]
}

/** A tier of the older list, which counts the points of one calendar year. */
export interface TierPointRecord {
  id: number
  level: string
  point: number
  position: number
  icon_tier: string
  banner: string
  voucher_rewards: { qty: number; title: string }[]
}
