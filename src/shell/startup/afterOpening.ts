import { Image } from 'react-native'
import { store } from '@/data/store'
import { fetchMap } from '@/device/maps/map'
import { Analytics } from '@/device/reports/analytics'
import { consoleWarn } from '@/device/reports/log'
import { clearCacheOnAppUpdate } from '@/device/storage/cache'
import { STORAGE, StorageKeys } from '@/device/storage/storage'
import { restartWhenStale } from '@/device/system/browserTabs'
import { whenIdle } from '@/device/system/idle'
import { prefetchScreens } from '@/shell/navigation/loaders'
import { imageList } from '@/ui/pictures'

/** Counts uses without knowing by whom. */
async function setUserAnalytics() {
  if (await Analytics.signIn()) await Analytics.enableCollection()
}

/** Pictures that are also shown without a connection, when they can't be fetched any more. */
function fetchFailurePictures() {
  for (const name of [
    'iconMotorFailed',
    'iconQrFail',
    'scanFailed',
    'iconPaymentFailed',
    'iconLocationCenter',
  ] as const) {
    const { uri } = imageList[name] as { uri?: string }
    if (uri) Image.prefetch(uri).catch(() => {})
  }
}

/** Where people go next from the first page. */
const NEXT = [
  'Services',
  'Activity',
  'Profile',
  'Find',
  'Promo_landing',
  'CatalogV2Landing',
  'MyMotor',
  'TierMembership',
  'Inbox',
  'SelectList',
]

/** Somebody has signed in or out in another tab of the browser. */
function isSessionOver() {
  const { token, isTokenPending } = store.getState().userFlow
  return String(STORAGE.getSync(StorageKeys.token, true) ?? '') !== ((!isTokenPending && token) || '')
}

/** What comes next lies ready, also for when the network is gone. */
const nextDownloads = [...NEXT.map((route) => () => prefetchScreens([route])), fetchMap]
export const fetchAhead = () => Promise.all(nextDownloads.map((fetch) => fetch()))

/** A browser can be told to spare its owner's data: then a page comes when it is opened. */
const sparesData = () => Boolean((globalThis.navigator as { connection?: { saveData?: boolean } }).connection?.saveData)

/** What every start needs, but no first page waits for. */
export function afterOpening() {
  setUserAnalytics().catch((error) => consoleWarn('Analytics', error))
  clearCacheOnAppUpdate()
  restartWhenStale(isSessionOver)
  fetchFailurePictures()
  if (!sparesData()) for (const fetch of nextDownloads) whenIdle(fetch)
}
