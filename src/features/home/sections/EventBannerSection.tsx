import { EventBanner } from '@/features/events'

/** Events to come. */
export const EventBannerSection = () => <EventBanner tag="EventBannerSection" />
