import { buildConfig } from '@/device/system/build'
import { DEVICEINFO } from '@/device/system/deviceInfo'
import { getDateTimeMilisecond17Digits } from '@/helpers/dates'
import { getRandomUppercaseString3Digits } from '@/helpers/numbers'
import { getAuthToken } from './token'
import type { RequestOptions } from './types'

const RELEASE_MONTH = '2025-06'

/** A new value for every request. */
export const getIdentityKey = () => ({
  'Identity-Key': `FA01-${buildConfig.MDID}-${getDateTimeMilisecond17Digits()}-${getRandomUppercaseString3Digits()}`,
})

export function getBearerToken(override?: string | null): { Authorization: string } | undefined {
  const token = override || getAuthToken()
  return token ? { Authorization: `Bearer ${token}` } : undefined
}

const given = (header: RequestOptions['header'] = {}) =>
  Object.fromEntries(Object.entries(header).flatMap(([name, value]) => (value == null ? [] : [[name, String(value)]])))

/** The headers of one request; the caller's own come last and win. */
export const httpHeader = (header?: RequestOptions['header'], token?: string | null): Record<string, string> => ({
  'Content-Type': 'application/json',
  'main-version': String(buildConfig.mainVersion),
  'os-name': DEVICEINFO.os,
  'app-version': String(buildConfig.versionCode),
  'release-month': RELEASE_MONTH,
  ...getBearerToken(token),
  ...getIdentityKey(),
  ...given(header),
})
