import { EventBanner } from '@/features/events'

/** Upcoming events. */
export const EventBannerSection = () => <EventBanner tag="EventBannerSection" />
