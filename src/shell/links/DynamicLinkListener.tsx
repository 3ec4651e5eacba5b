import { useEffect } from 'react'
import { linkTarget } from '@/data/navigation/outside'
import { RootNavigation } from '@/data/navigation/root'
import { isReachable } from '@/data/push/redirect'
import { renewProfile } from '@/data/queries/useProfile'
import { whenFree } from '@/data/queue'
import { getTokenFromRedux } from '@/data/request/token'
import { store, useAppSelector } from '@/data/store'
import { servicesAction, userAction } from '@/data/store/actions'

/**
 * Opens the page that a link asked for, once, as soon as there is a dashboard to come back to. It is remembered until the
 * backend has known the person: whoever has to sign in again first still gets there.
 */
export function DynamicLinkListener() {
  const redirect = useAppSelector(({ userFlow }) => userFlow.REDIRECT)
  useEffect(() => {
    if (!redirect?.navigate) return
    renewProfile().then(() => {
      const state = store.getState()
      if (getTokenFromRedux(state) && state.userFlow.REDIRECT === redirect) userAction.set({ REDIRECT: null })
    })
    const target = linkTarget(redirect.navigate, redirect.navigateParams)
    if (!target) return
    servicesAction.hide()
    whenFree(() => isReachable(target.name) && RootNavigation.visit(target.name, target.params ?? {}))
  }, [redirect])
  return null
}
