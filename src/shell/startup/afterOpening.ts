import { Analytics } from '@/device/analytics'
import { clearCacheOnAppUpdate } from '@/device/cache'
import { consoleWarn } from '@/device/log'
import { prefetchScreens } from '@/shell/navigation/loaders'

/** Counts uses without knowing by whom. */
export async function setUserAnalytics() {
  if (await Analytics.signIn()) await Analytics.enableCollection()
}

/** Where people go next from the first page. */
const NEXT = ['SelectList', 'Services', 'Activity', 'Profile', 'Find', 'MyMotor', 'Inbox']

/** What every start needs, but no first page waits for. */
export function afterOpening() {
  setUserAnalytics().catch((error) => consoleWarn('Analytics', error))
  clearCacheOnAppUpdate()
  prefetchScreens(NEXT)
}
