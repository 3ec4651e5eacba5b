/** Events to come. */
export const EventBannerSection = () => null
