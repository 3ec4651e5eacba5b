import { NavigationContext } from '@react-navigation/native'
import { use } from 'react'
import { RootNavigation } from '@/data/navigation/root'
import type { AppHeaderProps } from '@/ui/headers/AppHeader.types'
import { usePageBack } from '@/ui/pages/usePageBack'

type BackOptions = Pick<AppHeaderProps, 'navigation' | 'back' | 'hide' | 'backAction' | 'backTo'>

/**
 * What the header's back control does: the page's own action, else its named route, else one screen back. Where a page
 * names an action or a route, the phone's back button does the same. An action that leads to a certain page does so by
 * `RootNavigation.backTo`.
 */
export function useGoBack({ navigation, back, hide, backAction, backTo }: BackOptions) {
  const nearest = use(NavigationContext)

  const goBack = () => {
    if (backAction) return backAction()
    if (backTo) return RootNavigation.backTo(backTo)
    const navigator = navigation ?? nearest
    // A page that a link opened first has nothing beneath it.
    if (navigator?.canGoBack?.() === false) return RootNavigation.reset('Dashboard')
    navigator?.goBack()
  }

  usePageBack(goBack, !!back && !hide && !!(backAction || backTo))

  return goBack
}
