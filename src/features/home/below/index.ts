import { PopupBanners } from '../banner/PopupBanners'
import { DashboardQueueManager } from '../dashboard/DashboardQueueManager'
import { BannerSection } from '../sections/BannerSection'
import { BottomInfoStickerSection } from '../sections/BottomInfoStickerSection'
import { CatalogH3Section } from '../sections/CatalogH3Section'
import { CatalogMotorSection } from '../sections/CatalogMotorSection'
import { CatalogRecommendationSection } from '../sections/CatalogRecommendationSection'
import { DailyCheckInSection } from '../sections/DailyCheckInSection'
import { EventBannerSection } from '../sections/EventBannerSection'
import { FlashSaleSection } from '../sections/FlashSaleSection'
import { GamesSection } from '../sections/GamesSection'
import { GeolocPrivacyPolicySection } from '../sections/GeolocPrivacyPolicySection'
import { MerchantSection } from '../sections/MerchantSection'
import { PersonalityQuizSection } from '../sections/PersonalityQuizSection'
import { PromoSection } from '../sections/PromoSection'
import { QuickAccessSection } from '../sections/QuickAccessSection'
import { TipsCategorySection } from '../sections/TipsCategorySection'
import { OtherMenuSheet } from '../tiles/OtherMenuSheet'

/* A download of its own, which comes as soon as the first screen of the home page stands. */

export const sectionsBelow = {
  QuickAccessSection,
  BannerSection,
  DailyCheckInSection,
  FlashSaleSection,
  CatalogMotorSection,
  PromoSection,
  CatalogH3Section,
  CatalogRecommendationSection,
  TipsCategorySection,
  PersonalityQuizSection,
  MerchantSection,
  EventBannerSection,
}

/** What lies over the sections, or watches over them. */
export const overTheSections = {
  BottomInfoStickerSection,
  GeolocPrivacyPolicySection,
  GamesSection,
  OtherMenuSheet,
  PopupBanners,
  DashboardQueueManager,
}
