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
  /** Address that shared links start with, unless the backend names another. */
  shareUrl: string
  /** Web page that shared links lead to where the app isn't installed. */
  shareTarget: string
  /** Address of the authenticity codes on motorcycles, in the editions that have one. */
  qtrustUrl: string
  TermsUrl: string
  FaqUrl: string
  TermsImage: string
}
