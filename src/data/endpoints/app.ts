import { get, post } from './define'

export const appEndpoints = {
  deviceInfo: post(),
  firebaseToken: post(),
  remoteConfig: get(),
}
