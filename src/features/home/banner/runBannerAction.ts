import { customNavigate, type Navigator } from '@/data/navigationHelpers'
import { handlePopupActionDetail } from '@/data/offerButton'
import type { BannerDetail } from '@/data/records/home'
import { Analytics } from '@/device/reports/analytics'
import { NavType } from '@/helpers/enums'

/** Does what the button of a banner's page is for. */
export function runBannerAction(navigation: Navigator, banner: BannerDetail) {
  const { type, name, link, link_type, navigateParams } = banner.navigateParams?.action ?? {}
  Analytics.logEvent('ClickBannerAction', { id: banner.id, title: banner.title, type: type ?? '' })
  // The choice of a service comes up over the page that the banner was on.
  if (type === 'action' && name === 'open_booking') customNavigate(navigation, { navType: NavType.BACK })
  handlePopupActionDetail(null, { type, action_name: name, navigate: name, navigateParams, link, link_type })
}
