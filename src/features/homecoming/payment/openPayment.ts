import type { ScreenNavigation } from '@/data/navigation/feature'
import { customNavigate } from '@/data/navigationHelpers'
import { NavType } from '@/helpers/enums'
import { isUrl } from '@/helpers/texts'

/** Leads to where a payment that has just begun is made: the wallet's page, else the order's own, which asks for its code. */
export function openPayment(navigation: ScreenNavigation, method?: string, url?: string | null) {
  if (url && isUrl(url)) return navigation.navigate('OrvelPayContainer', { url, method, backTo: 'HomecomingLanding' })
  // Nothing of the finished registration stays beneath the payment.
  customNavigate(navigation, {
    navType: NavType.RESET,
    nextPage: ['Dashboard', 'HomecomingLanding', 'HomecomingQrisContainer'],
    customIndex: 2,
  })
}
