/** The tour of the home page, which every zone on it names. */
export const TOUR_KEY = 'HomeTour'
