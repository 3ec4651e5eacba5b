import { useEffect } from 'react'
import { forgetInitialLink, getInitialLink, onLink } from '@/device/apps/links'
import { getInstallReferrer } from '@/device/apps/referrer'
import { consoleWarn } from '@/device/reports/log'
import { storeLink, storeReferrer } from '@/shell/links/referral'

/** Listens to links from the first frame on: one may have opened the app. */
export function DynamicLinks() {
  useEffect(() => {
    const stop = onLink(storeLink)
    getInitialLink()
      .then(storeLink)
      .then(forgetInitialLink)
      .catch((error) => consoleWarn('Initial link', error))
    return stop
  }, [])
  return null
}

/** Asks the store once a start what came along with the installation. */
export function InstallReferrerProvider() {
  useEffect(() => {
    getInstallReferrer()
      .then(storeReferrer)
      .catch((error) => consoleWarn('Install referrer', error))
  }, [])
  return null
}
