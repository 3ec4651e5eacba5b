import { FETCH } from '@/data/fetch'
import type { RemoteConfig } from '@/data/records/config'

/** Milliseconds. The whole app waits for its settings: better say soon that there are none, and ask again. */
const SETTINGS_TIMEOUT = 15_000

export const appService = {
  /** The app's settings; every answer also refreshes the configuration in force. */
  getRemoteConfig: async (): Promise<RemoteConfig> =>
    (await FETCH.remoteConfig({ requestName: 'remoteConfig', saveToredux: true, timeout: SETTINGS_TIMEOUT }, {})).data,
  saveDeviceInfo: (info: Record<string, unknown>) => FETCH.deviceInfo({ requestName: 'deviceInfo' }, info),
  setUserFirebaseToken: (token: string) => FETCH.firebaseToken({ requestName: 'firebaseToken' }, { token }),
}
