import type { ScreenNavigation } from '@/data/navigation/feature'
import type { NavTarget } from '@/data/navigationHelpers'
import { NavType } from '@/helpers/enums'

/** Where the activity tab shows the homecoming orders. */
export const ORDERS = { mainTabIndex: 0, tabIndex: 5 }

/** These orders, with nothing of a payment beneath. */
export const ORDER_LIST: NavTarget<'Dashboard'> = {
  navType: NavType.RESET,
  nextPage: 'Dashboard',
  nextParams: { screen: 'Activity', params: ORDERS },
}

/** The programme's front door, with the home page beneath. */
export const FRONT_DOOR: NavTarget<'HomecomingLanding'> = {
  navType: NavType.RESET,
  nextPage: ['Dashboard', 'HomecomingLanding'],
  customIndex: 1,
}

/** Leads from a page that has nothing to show to the front door: back to it, where somebody came from there. */
export function openFrontDoor(navigation: ScreenNavigation) {
  const beneath = navigation.getState().routes.at(-2)
  if (beneath?.name === 'HomecomingLanding') navigation.goBack()
  else navigation.replace('HomecomingLanding')
}
