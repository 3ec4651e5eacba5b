import { FETCH } from '@/data/fetch'
import type { RemoteConfig } from '@/data/records/config'
import { globalAction } from '@/data/store/actions'
import { dataOr } from './answer'

/** Milliseconds. The whole app waits for its settings: better say soon that there are none, and ask again. */
const SETTINGS_TIMEOUT = 15_000

export const appService = {
  /** The app's settings; every answer also refreshes the configuration in force. */
  getRemoteConfig: async (): Promise<RemoteConfig> => {
    const options = { requestName: 'remoteConfig', saveToredux: true, timeout: SETTINGS_TIMEOUT }
    const data = await dataOr(FETCH.remoteConfig(options, {}), {} as RemoteConfig)
    globalAction.reduxGlobalAction({ remoteConfig: data, motorYearStart: data.motorStart })
    return data
  },
  saveDeviceInfo: (info: Record<string, unknown>) => FETCH.deviceInfo({}, info),
  setUserFirebaseToken: (token: string) => FETCH.firebaseToken({}, { token }),
}
