import type { ScreenNavigation } from '@/data/navigation/feature'
import { useBack } from '@/device/system/back'

/** The pages beneath have done their work: the phone's back button leads on, as the page's own does. */
export const useForwardOnly = (navigation: ScreenNavigation, goOn: () => unknown) =>
  useBack(() => {
    if (!navigation.isFocused()) return false
    goOn()
    return true
  })
