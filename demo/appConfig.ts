import { edition } from '@editions'
import type { appEndpoints } from '@/data/endpoints/app'
import type { MdConfig, RemoteConfig } from '@/data/records/config'
import { APP_URL } from './addresses'
import { required } from './checks'
import { handlers, open } from './define'
import { issueSecureConfig } from './envelope'
import './push'
import { part, scenario } from './state'

declare module './state' {
  interface State {
    /** The app's settings; scenarios change single ones. */
    config: RemoteConfig & { mdConfig: MdConfig }
  }
}

part('config', () => ({
  // Every record is complete: a top-level key replaces the build's whole value for it.
  mdConfig: structuredClone(edition.mdConfig),
  status: 'live',
  version: edition.versionCode,
  version_ios: edition.versionCode,
  share_url: APP_URL,
  is_chatbot_enable: false,
  qiscus: {
    qiscus_channel_id: 1,
    help_mapping_category: [
      {
        category_type: 'h2',
        category: 'Servis',
        sub_category: 'Booking Servis',
        category_code: 'SRV',
        sub_category_code: 'SRV-BOOK',
      },
    ],
  },
  event_from_dms: false,
  is_orvelpay_connect: 1,
  detailingParts: 1,
  disableDevMenu: false,
  is_map_enable: false,
  renewal_and_claim_insurance: true,
  deleteAccountMessage: 'Penghapusan akun akan menghapus seluruh data dan riwayat aktivitasmu',
  motorStart: 2012,
}))

scenario('maintenance', 'The service is closed for maintenance', ({ config }) => {
  config.status = 'maintenance'
})
scenario('update-offered', 'A newer app is in the store', ({ config }) => {
  config.version = config.version_ios = edition.versionCode + 1
})
scenario('update-forced', 'The app is too old to go on', ({ config }) => {
  config.version = config.version_ios = edition.versionCode + 2
})
scenario('pin-at-start', 'The Kirava PIN is asked for whenever the app opens', ({ config }) => {
  config.mdConfig.pin_setting = { ...config.mdConfig.pin_setting, pin_openapp: true }
})
scenario('no-pin', 'The Kirava PIN is switched off', ({ config }) => {
  config.mdConfig.is_use_pin = false
})

export const appHandlers = handlers<typeof appEndpoints>({
  remoteConfig: open(({ state }) => state.config),
  getEncConfig: open(({ headers }) => issueSecureConfig(headers)),
  deviceInfo: open(() => null),
  firebaseToken: ({ user, body, state }) => {
    state.pushTokens.set(required(body.token, 'token', 300), user.id)
    return null
  },
})
