import { API_URL } from './backend'
import type { Edition } from './types'

export const rodana: Edition = {
  AppName: 'Rodana',
  uniqueName: 'sorbek',
  ApplicationId: 'com.rodana.sorbek',
  MDCode: 'QZ',
  MDID: '1',
  mainVersion: '6',
  versionName: '6.4.0',
  versionCode: 640,
  userVersion: 'q4',
  mdConfig: {},
  GooleMapBaseUrl: `${API_URL}/maps`,
  GoogleMapsApiKey: process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY ?? '',
  GoogleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID ?? '',
  QiscusAppID: 'rodana-demo',
  AppInsightsInstrumentationKey: process.env.EXPO_PUBLIC_TELEMETRY_KEY ?? '',
  brisaTrackerEnable: false,
  brisaTracker: { sdkApiBaseUrl: `${API_URL}/tracker`, sdkApiKey: '', aesSecret: '', aesIV: '' },
  orvelpay: { sdkToken: 'demo' },
  ios: { appleAppId: '', PRODUCT_BUNDLE_IDENTIFIER: 'com.rodana.sorbek' },
  hide: { iosSocmedLogin: false },
  TermsUrl: `${API_URL}/pages/terms`,
  FaqUrl: `${API_URL}/pages/faq`,
  TermsImage: '',
}
