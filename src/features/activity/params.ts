export type ActivityRouteParams =
  | {
      /** 0: what is under way, 1: what is over. */
      mainTabIndex?: number
      /** The page of that tab. */
      tabIndex?: number | null
      /** A booking was changed outside the app's knowledge. */
      refreshUpcomingBooking?: boolean
      cacheEnabled?: boolean
    }
  | undefined
