import { MyMotorSection } from '@/features/motor'
import type { sectionsBelow } from '../below'
import { FloatingCardSection } from '../sections/FloatingCardSection'
import { LocationPickerSection } from '../sections/LocationPickerSection'
import { SearchBarButtonSection } from '../sections/SearchBarButtonSection'
import { TileMenuSection } from '../sections/TileMenuSection'
import { TransferMotorSection } from '../sections/TransferMotorSection'
import { TOUR_KEY } from './tour'

/**
 * What the home page begins with; `../below` has the rest. A section draws nothing, not even room, while it has nothing
 * to show. A new one is a file, a line here or there, and its place in the layouts.
 */
export const firstSections = {
  LocationPickerSection,
  FloatingCardSection,
  SearchBarButtonSection,
  TileMenuSection,
  TransferMotorSection,
  MyMotorSection,
}

type Components = typeof firstSections & typeof sectionsBelow

/** A section and what it is drawn with. */
export type DashboardSectionEntry = {
  [Key in keyof Components]: { key: Key; props?: Parameters<Components[Key]>[0] }
}[keyof Components]

const top: DashboardSectionEntry[] = [
  { key: 'FloatingCardSection' },
  { key: 'SearchBarButtonSection' },
  { key: 'TileMenuSection', props: { tourKey: TOUR_KEY } },
  { key: 'TransferMotorSection' },
  { key: 'MyMotorSection', props: { tourKey: TOUR_KEY } },
]
const motorcycles: DashboardSectionEntry = { key: 'CatalogMotorSection', props: { zone: 4, tourKey: TOUR_KEY } }
const parts: DashboardSectionEntry = { key: 'CatalogH3Section', props: { zone: 5, tourKey: TOUR_KEY } }
const rest: DashboardSectionEntry[] = [
  { key: 'CatalogRecommendationSection' },
  { key: 'TipsCategorySection' },
  { key: 'PersonalityQuizSection' },
  { key: 'MerchantSection' },
  { key: 'EventBannerSection' },
]

/** For somebody without a motorcycle: what there is to have comes first. */
export const LAYOUT_A: DashboardSectionEntry[] = [
  ...top,
  { key: 'BannerSection' },
  motorcycles,
  { key: 'PromoSection' },
  { key: 'QuickAccessSection' },
  { key: 'DailyCheckInSection' },
  { key: 'FlashSaleSection' },
  parts,
  ...rest,
]

/** For an owner: what the own motorcycles ask for comes first. */
export const LAYOUT_B: DashboardSectionEntry[] = [
  ...top,
  { key: 'QuickAccessSection' },
  { key: 'BannerSection' },
  { key: 'DailyCheckInSection' },
  { key: 'FlashSaleSection' },
  motorcycles,
  { key: 'PromoSection' },
  parts,
  ...rest,
]
