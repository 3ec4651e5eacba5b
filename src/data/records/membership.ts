import type { ProfileRecord } from './profile/profile'

/** What the profile tells of the person's standing. Only the backend writes it. */
export type LoyaltyStatus = Pick<
  ProfileRecord,
  'point' | 'point_gain_year' | 'rank' | 'user_loyalty' | 'qr_membership_value'
>

/** A movement of Kirava points; anything but "gain" is spent. */
export interface PointHistoryItem {
  id: number
  date: string
  description: string
  type: string
  /** Shown as it comes. */
  point: number | string
}

export interface ExpiringPointItem {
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

/** One way to earn points, and its tile in the grid. */
export interface PointTutorial {
  id: number
  name: string
  description: string
  icon: string
  background_grid: string
  /** Order in the grid; its parity shapes the tile. */
  position?: number | string
  /** "1": the shape that the position gives. "2": one column wide. Else the two ratios count. */
  type_ratio_grid?: string
  widthRatio?: number
  heightRatio?: number
  /** "1" when there is a page on which the points can be earned. */
  navigate_status?: string
  navigate_path?: string | null
  navigate_title?: string | null
}

export interface PointTutorialStep {
  id: number
  image?: string | null
  /** With markup. */
  description: string
}
