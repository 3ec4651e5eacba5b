import { FETCH } from '@/data/fetch'
import type { RemoteConfig } from '@/data/records/config'

export const appService = {
  /** The app's settings; every answer also refreshes the configuration in force. */
  getRemoteConfig: async (): Promise<RemoteConfig> =>
    (await FETCH.remoteConfig({ requestName: 'remoteConfig', saveToredux: true }, {})).data,
  saveDeviceInfo: (info: Record<string, unknown>) => FETCH.deviceInfo({ requestName: 'deviceInfo' }, info),
  setUserFirebaseToken: (token: string) => FETCH.firebaseToken({ requestName: 'firebaseToken' }, { token }),
}
