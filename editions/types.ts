/** Switches of the dealer network's features. The backend's configuration may replace any top-level key. */
export type MdConfig = Record<string, unknown>

export interface Edition {
  AppName: string
  /** Short lower-case name: selects the pattern of authenticity codes and travels with insurance requests. */
  uniqueName: string
  ApplicationId: string
  MDCode: string
  MDID: string
  mainVersion: string
  versionName: string
  versionCode: number
  userVersion: string
  mdConfig: MdConfig
  GooleMapBaseUrl: string
  GoogleMapsApiKey: string
  GoogleWebClientId: string
  QiscusAppID: string
  AppInsightsInstrumentationKey: string
  brisaTrackerEnable: boolean
  brisaTracker: { sdkApiBaseUrl: string; sdkApiKey: string; aesSecret: string; aesIV: string }
  orvelpay: { sdkToken: string }
  ios: { appleAppId: string; PRODUCT_BUNDLE_IDENTIFIER: string }
  hide: { iosSocmedLogin: boolean }
  TermsUrl: string
  FaqUrl: string
  TermsImage: string
}
