import { useEffect } from 'react'
import { linkTarget } from '@/data/navigation/outside'
import { RootNavigation } from '@/data/navigation/root'
import { isReachable } from '@/data/push/redirect'
import { whenFree } from '@/data/queue'
import { useAppSelector } from '@/data/store'
import { servicesAction, userAction } from '@/data/store/actions'

/** Opens the page that a link asked for, once, as soon as there is a dashboard to come back to. */
export function DynamicLinkListener() {
  const redirect = useAppSelector(({ userFlow }) => userFlow.REDIRECT)
  useEffect(() => {
    if (!redirect?.navigate) return
    userAction.set({ REDIRECT: null })
    const target = linkTarget(redirect.navigate, redirect.navigateParams)
    if (!target) return
    servicesAction.hide()
    whenFree(() => isReachable(target.name) && RootNavigation.visit(target.name, target.params ?? {}))
  }, [redirect])
  return null
}
