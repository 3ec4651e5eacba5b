/** Products of all kinds that suit the person. */
export const CatalogRecommendationSection = () => null
