import type { NavTarget } from '@/data/navigationHelpers'
import { NavType } from '@/helpers/enums'

/** The homecoming orders in the activity tab, with nothing of a payment beneath. */
export const ORDER_LIST: NavTarget = {
  navType: NavType.RESET,
  nextPage: 'Dashboard',
  nextParams: { screen: 'Activity', params: { mainTabIndex: 0, tabIndex: 5 } },
}

/** The programme's front door, with the home page beneath. */
export const FRONT_DOOR: NavTarget = {
  navType: NavType.RESET,
  nextPage: ['Dashboard', 'HomecomingLanding'],
  customIndex: 1,
}
