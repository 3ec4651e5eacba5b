/** Banners of the dealer network. */
export const BannerSection = () => null
