/** The tour of the older home page. */
export const CLASSIC_TOUR_KEY = 'HomeContainerTour'
